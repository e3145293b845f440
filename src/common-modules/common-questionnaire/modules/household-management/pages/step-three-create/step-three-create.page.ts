/*
 * Collects the diseases the applicant ticks, with their dates, and has the document signed as a
 * picture. Signing goes through `signDocument`, which gets the document's element and two
 * requests: one uploads the picture, the other records its address together with the declared
 * diseases. Where it goes from there depends on the registered level: on to the questionnaires, or
 * back to the page before.
 */
import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { HandwritingCanvasComponent } from '../../components/handwriting-canvas.component';
import { PrintableCheckBoxComponent } from '../../components/printable-check-box.component';
import { signDocument } from '../../components/sign-document';
import { HealthCertificateUploadServer } from '../../health-certificate-upload.server';
import { HouseholdRegistration, levelName } from '../../registration';
import { OTHER_DISEASE, declaredDiseases, diseaseSections } from './declared-diseases';

/** The health declaration: the applicant ticks the diseases they have had, and signs. */
@Component({
  selector: 'step-three-create-page',
  imports: [AppSharedModule, HandwritingCanvasComponent, PrintableCheckBoxComponent],
  templateUrl: './step-three-create.page.html',
  styleUrl: '../../components/signed-document.css',
})
export class StepThreeCreatePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthCertificateUploadServer);
  private readonly registration = inject(HouseholdRegistration);
  private readonly signDocument = signDocument();

  @ViewChild('announceContainer') private readonly announceContainer?: ElementRef<HTMLElement>;

  readonly sections = diseaseSections;
  readonly OTHER_DISEASE = OTHER_DISEASE;
  /**
   * Holds the ids alone, in the order of ticking; `declaredDiseases` sorts them into the order of
   * the document.
   */
  private readonly ticked = new Set<number>();
  /** By disease. */
  readonly dates: Record<number, string> = {};
  otherDisease = '';
  signDate = '';
  private isStored = false;

  constructor() {
    // A typed disease counts as unsaved work until the declaration is stored; ticks and dates
    // alone do not.
    askBeforeLeaving(() => !this.isStored && this.otherDisease);
  }

  ionViewWillEnter(): void {
    this.signDate = dateText(new Date());
  }

  /** A disease that is ticked again begins anew. */
  toggleItem(historyId: number, isTicked: boolean): void {
    // Done for both directions, so a date never outlasts its tick and is not declared by mistake.
    delete this.dates[historyId];
    if (isTicked) this.ticked.add(historyId);
    else this.ticked.delete(historyId);
  }

  /** The signed picture holds what is on the screen, so that no word of a name or a date may be scrolled out of its field. */
  showAll({ target }: Event): void {
    const field = target as HTMLElement;
    const { style } = field;
    // The sizes set last time must go first: scroll sizes are never smaller than the field itself,
    // so it could not shrink after text is deleted.
    style.width = style.height = '';
    // `scrollWidth` leaves out the borders, and the difference of the other two adds them: 120 +
    // 104 - 100 gives 124px.
    style.width = `${field.scrollWidth + field.offsetWidth - field.clientWidth}px`;
    // Measured after the width is set, because the width decides how the text wraps.
    style.height = `${field.scrollHeight + field.offsetHeight - field.clientHeight}px`;
  }

  async update(): Promise<void> {
    // With 21 and 5 ticked and a date for 21 alone, this gives 5 with an empty date, then 21 with
    // its own.
    const content = declaredDiseases(this.ticked, this.dates);
    const isSigned = await this.signDocument(
      this.announceContainer,
      (picture) => this.server.uploadDeclarationSvgBase64(picture),
      (fileUrl) => this.server.updateHealthDeclarationContent(fileUrl, content),
    );
    if (!isSigned) return;
    // Set before leaving, or the question about unsaved work would come up for a declaration that
    // is already stored.
    this.isStored = true;
    const levelId = this.registration.record?.healthQualificationLevel;
    // Levels 1 and 2 go on to questionnaires.
    if (levelId === 1 || levelId === 2) {
      const list = { levelId, levelName: levelName(levelId) };
      await this.appNavCtrl.push('common-questionnaire/household-management/household-management-list', list);
    } else {
      // The introduction page waits for this `true` and then tells the applicant to go on at the
      // hospital.
      this.appNavCtrl.pop(true);
    }
  }
}
