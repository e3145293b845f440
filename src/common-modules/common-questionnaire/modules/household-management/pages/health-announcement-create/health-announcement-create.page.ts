/*
 * Lets the applicant read the consent with the examinations of their own level, and sign it. Each
 * entry reads the registration again, then loads the packages, from which itemsOf picks the one
 * for that level. On update the marked region of the page becomes a picture, which is uploaded and
 * then recorded under its file address; only when both have worked does the next step open.
 */
import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { HandwritingCanvasComponent } from '../../components/handwriting-canvas.component';
import { PrintableCheckBoxComponent } from '../../components/printable-check-box.component';
import { signDocument } from '../../components/sign-document';
import { HealthCertificateUploadServer } from '../../health-certificate-upload.server';
import { HouseholdRegistration, levelName } from '../../registration';

/** The informed consent: the applicant reads it with everything that concerns them, and signs it. */
@Component({
  selector: 'health-announcement-create-page',
  imports: [AppSharedModule, HandwritingCanvasComponent, PrintableCheckBoxComponent],
  templateUrl: './health-announcement-create.page.html',
  styleUrl: '../../components/signed-document.css',
})
export class HealthAnnouncementCreatePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthCertificateUploadServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly registration = inject(HouseholdRegistration);
  private readonly signDocument = signDocument();

  /**
   * Optional because it is undefined until the template has rendered the element. What lies inside
   * it becomes the stored picture; what lies outside does not.
   */
  @ViewChild('announceContainer') private readonly announceContainer?: ElementRef<HTMLElement>;

  applicant = this.registration.record;
  signDate = '';
  healthQualificationLevelName?: string;
  /**
   * The loader reads this.applicant when the reply arrives, so the applicant must be set before
   * refresh is called.
   */
  readonly packageDetail = loaded(() => this.server.getAllPackage().pipe(map((packages) => this.itemsOf(packages))), {
    failure: '服务错误，请稍后再试',
  });

  /**
   * Runs on each entry rather than once at creation, since Ionic can keep a page alive while
   * others lie on top of it. Record, date and level name are thus renewed each time.
   */
  async ionViewWillEnter(): Promise<void> {
    this.applicant = this.registration.record;
    this.signDate = dateText(new Date());
    this.healthQualificationLevelName = levelName(this.applicant?.healthQualificationLevel);
    if (!this.healthQualificationLevelName) {
      // The home page leads here directly, too.
      void this.toastUtils.showToast('服务错误，请稍后再试');
      this.appNavCtrl.pop();
      return;
    }
    // Awaited, because failed is read straight after it. Without the examinations there is nothing
    // complete to consent to, so the page closes.
    await this.packageDetail.refresh();
    if (this.packageDetail.failed) this.appNavCtrl.pop();
  }

  /**
   * The upload yields the file address that the second call records, so their order is fixed. If
   * either fails, isSigned is false and the applicant stays on the page.
   */
  async update(): Promise<void> {
    const isSigned = await this.signDocument(
      this.announceContainer,
      (picture) => this.server.uploadNotificationBookSvgBase64(picture),
      (fileUrl) => this.server.updateHealthStatementFileUrl(fileUrl),
    );
    if (isSigned) await this.appNavCtrl.push('common-questionnaire/household-management/step-three-home');
  }

  /**
   * The package's level goes through Number, so "2" from the server matches a level of 2. Items
   * are split at the full-width comma: "A，B" gives two entries, while "A,B" stays one. If no
   * package matches, the list and the X-ray text are empty instead of undefined.
   */
  private itemsOf(packages: { level: number; inspectionItems?: string | null; dicomItem?: string | null }[]) {
    const own = packages.find(({ level }) => Number(level) === this.applicant?.healthQualificationLevel);
    return { inspectionItems: own?.inspectionItems?.split('，') ?? [], dicomItem: own?.dicomItem ?? '' };
  }
}
