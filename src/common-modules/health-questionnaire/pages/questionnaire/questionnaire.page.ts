import { Component, type OnInit, inject } from '@angular/core';
import { type Id, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { leadToMissing } from '@shared/questionnaires/question-card.component';
import { map } from 'rxjs';
import { answersTo, isAnswered } from '../../answering';
import { QuestionComponent } from '../../components/question.component';
import { HealthQuestionnaireServer, PERSON } from '../../health-questionnaire.server';
import type { QuestionnaireGroup } from '../../questionnaire';

/** The questions for the user's sex, by their kinds. */
@Component({
  selector: 'health-questionnaire-page',
  imports: [AppSharedModule, QuestionComponent],
  templateUrl: './questionnaire.page.html',
})
export class HealthQuestionnairePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly healthServer = inject(HealthQuestionnaireServer);
  private readonly begun = inject(BegunQuestionnaires);
  private readonly underLoading = underLoading();
  private readonly leadToMissing = leadToMissing();

  private readonly params = this.appNavCtrl.getParams<'health-questionnaire/questionnaire'>() ?? {};
  private readonly gender = this.params.sex || 1;
  /** Nobody finds what another person has answered, as of a family that shares the phone. */
  private readonly name = `health-questionnaire/${this.gender}/${this.params.cardNo ?? ''}`;
  /** What was stored last: it is not stored once more where its result has not come. */
  private stored?: { id: Id; answers: string };

  readonly questions = loaded(() =>
    this.begun.open(this.name, () =>
      this.healthServer.getQuestionnaireContent(this.gender).pipe(map((groups) => (groups.length ? groups : null))),
    ),
  );
  /** The user has tried to send, and sees what is missing. */
  isTried = false;

  /** Once: another load would take away what the user has answered. */
  ngOnInit(): void {
    void this.questions.refresh();
  }

  async nextStep(): Promise<void> {
    const groups = this.questions.value!;
    this.isTried = true;
    const missing = firstMissing(groups);
    if (missing) {
      void this.toastUtils.showToast(missing);
      this.leadToMissing();
      return;
    }
    const history = { content: answersTo(groups), gender: this.gender, age: this.params.age };
    const answers = JSON.stringify(history.content);
    if (this.stored?.answers !== answers) {
      const store = () => this.healthServer.updateQuestionnaireHistory(history).pipe(map(required));
      const stored = await this.underLoading(store, { onlySets: true });
      if (!stored) return;
      this.stored = { id: stored.id, answers };
    }
    const { id } = this.stored;
    const load = () => this.healthServer.getQuestionnaireResultByQuestionnaireHistory(id).pipe(map(required));
    const result = await this.underLoading(load, { onlyReads: true });
    if (!result) return;
    this.begun.end(this.name);
    this.begun.end(PERSON);
    // The way back leads to the answers, which can be changed: unchanged ones are not stored once more.
    await this.appNavCtrl.push('health-questionnaire/quest-result', { obj: result.physicalExamination });
  }
}

function firstMissing(groups: readonly QuestionnaireGroup[]): string | undefined {
  for (const { name, questions } of groups) {
    const position = questions?.findIndex((question) => !isAnswered(question)) ?? -1;
    if (position >= 0) return `${name}类型题第${position + 1}题请填写完整`;
  }
  return undefined;
}
