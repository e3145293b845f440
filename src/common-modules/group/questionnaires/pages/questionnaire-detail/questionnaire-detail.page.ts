/*
 * Loads a questionnaire that was sent, takes the answers and sends them back, then closes with
 * `true` for the page that opened it. The server's rows go through withEarlierChoices and then
 * withBegunAnswers, which decides between them and an unsent draft. Answers are written into the
 * loaded questions themselves, and send() gathers them from there.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { BegunQuestionnaires } from '@shared/questionnaires/begun-questionnaires';
import { map } from 'rxjs';
import { type OpenQuestion, answerForm, filledInAnswers, tickOption, withEarlierChoices } from '../../filling-in';
import { GroupQuestionnaireServer } from '../../questionnaire.server';

export interface QuestionnaireDetailParams {
  questionnaireHistoryId: Id;
  templateName?: string;
  templateId?: Id;
  readOnly?: boolean;
}

/** A questionnaire that a patient fills in, or that others read. */
@Component({
  selector: 'questionnaire-detail-page',
  imports: [AppSharedModule],
  templateUrl: './questionnaire-detail.page.html',
  styleUrl: './questionnaire-detail.page.css',
})
export class QuestionnaireDetailPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupQuestionnaireServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly begun = inject(BegunQuestionnaires);
  private readonly underLoading = underLoading();

  /**
   * The `!` rests on the route, whose guard asks for `questionnaireHistoryId`. The fields below
   * read this one, so it has to come first.
   */
  private readonly params = this.appNavCtrl.getParams<'group/questionnaire-detail'>()!;
  readonly title = this.params.templateName || '随访问卷';
  readonly readOnly = !!this.params.readOnly;

  /**
   * An empty or missing list becomes null, and no draft is opened for it. withEarlierChoices comes
   * first because withBegunAnswers looks for answers in its result.
   */
  readonly questions = loaded(() =>
    this.server
      .getQuestionnaireByHistoryId(this.params.questionnaireHistoryId)
      .pipe(map(({ data }) => (data?.length ? this.withBegunAnswers(data.map(withEarlierChoices)) : null))),
  );

  /**
   * Angular templates reach only members of the class, so the imported functions are made fields.
   */
  readonly answerForm = answerForm;
  readonly choose = tickOption;

  /** Once: another load would take away what the patient has written. */
  ngOnInit(): void {
    void this.questions.refresh();
  }

  async send(): Promise<void> {
    // Questions that are not loaded count as a form without any, which ends in the toast.
    const content = filledInAnswers(this.questions.value ?? []);
    if (!content.length) {
      void this.toastUtils.showToast('请填写问卷');
      return;
    }
    const answers = { id: this.params.questionnaireHistoryId, content };
    // If sending fails, the page stays open with what was written.
    if (await this.underLoading(() => this.server.updateQuestionnaireHistory(answers))) this.appNavCtrl.pop(true);
  }

  /** Once answers were sent, these show: what was changed and not sent must not pass for what the doctor has. */
  private withBegunAnswers(questions: OpenQuestion[]): OpenQuestion[] {
    // Readers get the server's questions as they are, and no draft is opened for them. For others
    // the key holds the history id: 7 gives `group/7`, so two questionnaires never share a draft.
    if (this.readOnly || filledInAnswers(questions).length) return questions;
    return this.begun.openForm(`group/${this.params.questionnaireHistoryId}`, questions);
  }
}
