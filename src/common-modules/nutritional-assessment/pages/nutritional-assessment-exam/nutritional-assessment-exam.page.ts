import { Component, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { leadToMissing } from '@shared/questionnaires/question-card.component';
import { catchError, map, of } from 'rxjs';
import { asAnswered, isQuestionComplete, withChoices } from '../../answering';
import { AssessmentExamQuestionComponent } from '../../components/assessment-exam-question.component';
import { NutritionalAssessmentServer } from '../../nutritional-assessment.server';

const NAME = 'nutritional-assessment';

/** The questions about eating, effort and a few signs of the body. */
@Component({
  selector: 'nutritional-assessment-exam-page',
  imports: [AppSharedModule, AssessmentExamQuestionComponent],
  templateUrl: './nutritional-assessment-exam.page.html',
})
export class NutritionalAssessmentExamPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly server = inject(NutritionalAssessmentServer);
  private readonly begun = inject(BegunQuestionnaires);
  private readonly underLoading = underLoading();
  private readonly leadToMissing = leadToMissing();

  readonly questions = loaded(() =>
    this.begun.open(NAME, () =>
      this.server.getQuestionArrayAnon().pipe(map((list) => (list.length ? list.map(withChoices) : null))),
    ),
  );
  /** The user has tried to send, and sees what is missing. */
  isTried = false;

  /** Another load would take away what the user has answered. */
  ionViewWillEnter(): void {
    if (!this.questions.isThere) void this.questions.refresh();
  }

  async evaluate(): Promise<void> {
    const questions = this.questions.value!;
    this.isTried = true;
    const missing = questions.findIndex((question) => !isQuestionComplete(question));
    if (missing >= 0) {
      void this.toastUtils.showToast(`第${missing + 1}题没有填写完整，请补充完整`);
      this.leadToMissing();
      return;
    }
    const answerContent = questions.map(asAnswered);
    const score = () => this.server.getQuestionAnswerScoreAnon({ answerContent }).pipe(map(required));
    const result = await this.underLoading(score, { success: '保存成功', failure: '服务器出错', onlyReads: true });
    if (!result) return;
    this.begun.end(NAME);

    // The verdict is worth reading, also where nobody knows whose it is.
    const user = () => this.server.getCurrentUserInfo().pipe(catchError(() => of(null)));
    const found = await this.underLoading(user, { onlyReads: true });
    // Whoever has answered has left, and the verdict is nobody else's business.
    if (found === undefined) return;
    const { name = '', faceUrl = '' } = found ?? {};
    const resultInfo = { ...result, name, faceUrl: faceUrl && settings.serverBaseAddresses.i + faceUrl };
    await this.appNavCtrl.push('nutritional-assessment/nutritional-assessment-result', { resultInfo });
    // The way back leads to new questions, so that nothing is sent twice.
    this.questions.forget();
    this.isTried = false;
  }
}
