/*
 * Shows the questionnaire received as a parameter and has its answers evaluated. The controls
 * write the answers into the items of questionList, so evaluate finds them there without
 * collecting anything. It stops at missing answers, then flattens and sends the rest, and only a
 * result ends the kept questionnaires and opens the next page.
 */
import { Component, inject } from '@angular/core';
import { required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { leadToMissing } from '@shared/questionnaires/question-card.component';
import { map } from 'rxjs';
import { riskAnswers, isItemComplete } from '../../answering';
import { FormItemComponent } from '../../components/form-item.component';
import { type AskedQuestionnaire, PERSON, RiskEvaluationServer } from '../../risk-evaluation.server';

export interface EvaluationFormParams extends AskedQuestionnaire {
  questionnaireName?: string;
  /** Under which the questionnaire is kept until it has been evaluated. */
  name: string;
}

/** The questions, of which some open others. Nothing is on file of them: answers can be changed and evaluated again. */
@Component({
  selector: 'evaluation-form-page',
  imports: [AppSharedModule, FormItemComponent],
  templateUrl: './evaluation-form.page.html',
})
export class EvaluationFormPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly riskEvaluationServer = inject(RiskEvaluationServer);
  private readonly begun = inject(BegunQuestionnaires);
  private readonly underLoading = underLoading();
  private readonly leadToMissing = leadToMissing();

  private readonly params = this.appNavCtrl.getParams<'risk-evaluation/evaluation-form'>()!;
  readonly title = `${this.params.questionnaireName ?? ''}风险评估问卷`;
  readonly questionList = this.params.questionList ?? [];
  /** The user has tried to send, and sees what is missing. */
  isTried = false;

  async evaluate(): Promise<void> {
    // Set before the check and not reset, so the marks stay after a failed try and vanish item by
    // item as answers come in.
    this.isTried = true;
    // Items below a closed one do not count: with specialAnswer '有' and the answer '无', an item is
    // complete whatever stands below it.
    if (!this.questionList.every(isItemComplete)) {
      void this.toastUtils.showToast('请填写完整问卷');
      this.leadToMissing();
      return;
    }
    const { age, sex, name } = this.params;
    // Built anew for each try, since answers may have changed after an earlier evaluation.
    const answers = JSON.stringify(riskAnswers(this.questionList));
    const evaluate = () => this.riskEvaluationServer.getDiseaseRiskByAnswer({ answers, age, sex }).pipe(map(required));
    const result = await this.underLoading(evaluate, { onlyReads: true });
    // Without a result nothing is ended, so the questionnaire remains kept and can be sent again.
    if (!result) return;
    this.begun.end(name);
    this.begun.end(PERSON);
    // Pushed on top of this page, so that going back leads to the form with its answers.
    await this.appNavCtrl.push('risk-evaluation/evaluation-result', { result });
  }
}
