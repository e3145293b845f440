import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { leadToMissing } from '@shared/questionnaires/question-card.component';
import { map } from 'rxjs';
import { answerSheet, followCondition, isMissing } from '../../answer-sheet';
import { HealthEvaluationQuestionComponent } from '../../components/health-evaluation-question/health-evaluation-question.component';
import { HealthEvaluationServer } from '../../health-evaluation.server';

export interface QuestionParams {
  /** Of the depth assessment to take; the base questionnaire needs none. */
  assessmentId?: Id;
  type?: string;
  /** The report follows. Otherwise the opener gets the id of the report to show. */
  isQuestion?: boolean;
}

/** The questions of one assessment. */
@Component({
  selector: 'health-evaluation-question-page',
  imports: [AppSharedModule, HealthEvaluationQuestionComponent],
  templateUrl: './health-evaluation-question.page.html',
})
export class HealthEvaluationQuestionPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly evaluationServer = inject(HealthEvaluationServer);
  private readonly begun = inject(BegunQuestionnaires);
  private readonly underLoading = underLoading();
  private readonly leadToMissing = leadToMissing();

  private readonly params =
    this.appNavCtrl.getParams<'health-management/health-evaluation/health-evaluation-question'>() ?? {};
  private readonly depthId = this.params.type === 'DEPTH' ? this.params.assessmentId : undefined;
  private readonly name = `health-evaluation/${this.depthId ?? 'base'}`;

  readonly evaluationQuestionList = loaded(() => this.begun.open(this.name, () => this.load()));
  /** The user has tried to send, and sees what is missing. */
  isTried = false;

  readonly followCondition = followCondition;

  /** Once: another load would take away what the user has answered. */
  ngOnInit(): void {
    void this.evaluationQuestionList.refresh();
  }

  async save(): Promise<void> {
    const questions = this.evaluationQuestionList.value ?? [];
    this.isTried = true;
    if (questions.some(isMissing)) {
      this.tell('请完整填写');
      this.leadToMissing();
      return;
    }
    const sheet = answerSheet(questions);
    const saved = await this.underLoading(() =>
      this.depthId === undefined
        ? this.evaluationServer.saveBaseAssessment(sheet)
        : this.evaluationServer.saveDepthAssessment({ assessmentId: this.depthId, ...sheet }),
    );
    if (!saved) return;
    this.begun.end(this.name);
    this.tell('保存成功');
    // What was sent closes: the way back from the report does not lead to it, to be sent once more.
    const report = { id: this.depthId };
    if (!this.params.isQuestion) this.appNavCtrl.pop(report);
    else await this.appNavCtrl.replace('health-management/health-evaluation/health-assessment-detail', report);
  }

  private load() {
    const questions =
      this.depthId === undefined
        ? this.evaluationServer.getBaseAssessmentQuestions()
        : this.evaluationServer.getDepthAssessmentQuestions(this.depthId);
    return questions.pipe(map((list) => (list.length ? list : null)));
  }

  /** At the foot, where the button is. */
  private tell(text: string): void {
    void this.toastUtils.showToast(text, 1800, 'bottom');
  }
}
