/*
 * Loads the questions of one template, keeps a draft per template and resident, and sends the
 * answers. When the server accepts them, endRespondent clears the resident from storage and save
 * returns to the home page. Outside production a copy of the answers is also kept, and ten taps on
 * the title bring it back.
 */
import { Component, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OwnStorage } from '@core/state/own-storage';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { tap } from 'rxjs';
import { QuestionnaireSheetComponent } from '../../../../components/questionnaire-sheet/questionnaire-sheet.component';
import type { Respondent } from '../../../../pages/user-info-home/user-info-home.page';
import { QuestionnaireDrafts, SCREENING_DRAFT } from '../../../../questionnaire/questionnaire-draft';
import { questionnaireForm } from '../../../../questionnaire/questionnaire-form';
import { KelmoraQuestionnaireServer } from '../../kelmora-questionnaire.server';

/** The answers last sent from this phone, for ten taps on the title. */
const LAST_SENT = 'kmQuestionaireDetailCeshi';

/** A member of the staff asks a resident the questions of the screening. */
@Component({
  selector: 'km-questionnaire-detail-page',
  imports: [AppSharedModule, QuestionnaireSheetComponent],
  templateUrl: './km-questionnaire-detail.page.html',
})
export class KmQuestionnaireDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(KelmoraQuestionnaireServer);
  private readonly storage = inject(OwnStorage);
  private readonly drafts = inject(QuestionnaireDrafts);
  private readonly toastUtils = inject(ToastUtils);

  readonly params = this.appNavCtrl.getParams<'common-questionnaire/kelmora/km-questionnaire-detail'>()!;
  /**
   * Read once, so the draft keeps its owner even after endRespondent has removed the entry. Null
   * when no resident is stored.
   */
  private readonly idCode = this.storage.getItem<Respondent>('userInfoHomeData')?.idCode ?? null;

  readonly questionnaire = questionnaireForm(
    () => this.server.getQuestionnaireContentByTemplateId(this.params.templateId),
    {
      incomplete: '请完整填写',
      // Both parts of the owner matter: another resident or another template does not get this
      // draft.
      draft: () => ({
        name: SCREENING_DRAFT,
        owner: { templateId: this.params.templateId, idCode: this.idCode },
      }),
    },
  );

  /** Real residents' answers are neither kept for the tester nor brought into the next one's questionnaire. */
  private readonly isTested = !inject(ENVIRONMENT).production;
  private titleTaps = 0;

  ionViewWillEnter(): void {
    this.titleTaps = 0;
  }

  /** For whoever tests a questionnaire again and again. */
  caidan(): void {
    // In production the count does not even move. Otherwise the tenth tap alone acts; an eleventh
    // does nothing until the page is entered again.
    if (!this.isTested || ++this.titleTaps !== 10) return;
    // The owner has no idCode here, so answers given for one resident can be brought back for the
    // next.
    const sent = this.drafts.read(LAST_SENT, { templateId: this.params.templateId });
    if (sent) this.questionnaire.handleList(sent);
    void this.toastUtils.showToast(sent ? '小彩蛋生效' : '没有小彩蛋数据');
  }

  async save(): Promise<void> {
    const { templateId } = this.params;
    // tap runs on a reply, not on an error, so a refused questionnaire leaves the resident in
    // storage for another try.
    const sent = await this.questionnaire.submit((content) =>
      this.server.updateHmQuestionnaireHistory({ templateId, content }).pipe(tap(() => this.endRespondent())),
    );
    if (sent) this.appNavCtrl.back('common-questionnaire/kelmora/kelmora-home');
  }

  /** The next questionnaire is about somebody else. */
  private endRespondent(): void {
    const { templateId } = this.params;
    this.storage.removeItem('userInfoHomeData');
    // Something has just been sent, so the content is there.
    if (this.isTested) this.drafts.write(LAST_SENT, { templateId }, this.questionnaire.questionnaire!);
  }
}
