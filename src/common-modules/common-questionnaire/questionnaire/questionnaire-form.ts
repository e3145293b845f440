import { inject } from '@angular/core';
import { Refusal } from '@core/http/server-reply';
import { type UnderLoading, type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import { savedSoon } from '@core/timing/saved-soon';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { type Loaded, loaded } from '@shared/loading/loaded';
import { leadToMissing } from '@shared/questionnaires/question-card.component';
import { type Observable, of, switchMap, tap, throwError, timer } from 'rxjs';
import { type AnswerEvent, type AnswersNeeded, Questionnaire } from './questionnaire';
import { type DraftOwner, QuestionnaireDrafts } from './questionnaire-draft';
import type { QuestionnaireContent, TemplateQuestion } from './template';

interface QuestionnaireFormOptions {
  needed?: AnswersNeeded;
  /** Told when an answer is missing. */
  incomplete?: string;
  /** Between the tap and the request, in milliseconds. */
  wait?: number;
  /** Keeps the answers on the phone until they are sent. A function, since it may ask for the page's parameters. */
  draft?: () => { name: string; owner: DraftOwner };
}

/**
 * A questionnaire of the server on the page that asks it:
 *
 *     readonly questionnaire = questionnaireForm(() => this.server.getQuestionnaireContentByTemplateId(7), { needed: 'all' });
 *
 *     async submit() {
 *       const sent = await this.questionnaire.submit((content) => this.server.updateHmQuestionnaireHistory({ templateId: 7, content }));
 *       if (sent) await this.appNavCtrl.push('…');
 *     }
 *
 *     <questionnaire-sheet [form]="questionnaire" />
 */
export function questionnaireForm(
  load: () => Observable<QuestionnaireContent | null>,
  options: QuestionnaireFormOptions = {},
): QuestionnaireForm {
  const form = new QuestionnaireForm(load, options, inject(QuestionnaireDrafts), underLoading(), leadToMissing());
  if (!options.draft) {
    askBeforeLeaving(
      () => textsIn(form.questionnaire?.questionList),
      () => form.handedOn,
    );
  }
  return form;
}

const textsIn = (questions: TemplateQuestion[] = []): unknown[] =>
  questions.map(({ textAnswer, childrens }) => [textAnswer, childrens?.map(textsIn)]);

export class QuestionnaireForm {
  readonly stored: Loaded<QuestionnaireContent>;
  questionnaire?: Questionnaire;
  /** What was written when the questions came, or when the answers were sent. */
  handedOn: unknown;

  private readonly answers = savedSoon(() => this.saveToLocal());

  constructor(
    private readonly load: () => Observable<QuestionnaireContent | null>,
    private readonly options: QuestionnaireFormOptions,
    private readonly drafts: QuestionnaireDrafts,
    private readonly underLoading: UnderLoading,
    private readonly leadToMissing: () => void,
  ) {
    this.stored = loaded(() => this.open().pipe(tap((content) => content && this.handleList(content))));
    // The page's other fields, which the load may need, are set up after this one.
    queueMicrotask(() => void this.stored.refresh());
  }

  /** Takes over questions, with the answers that stand in them. */
  handleList(content: QuestionnaireContent): void {
    this.questionnaire = new Questionnaire(content, this.options.needed);
    this.handedOn = textsIn(this.questionnaire.questionList);
  }

  itemSelected(event: AnswerEvent): void {
    this.questionnaire?.itemSelected(event);
    this.answers.now();
  }

  /** For answers that no other question depends on, and which come key by key. */
  changed(): void {
    this.answers.soon();
  }

  /**
   * Sends the answers, or says that some are missing. Gives what `send` has given once the server has taken them; then
   * nothing of them stays on the phone.
   */
  async submit<T>(send: (content: string) => Observable<T>, texts?: UnderLoadingOptions): Promise<T | undefined> {
    const { questionnaire } = this;
    if (!questionnaire?.questionList.length) return undefined;
    const { incomplete: msg = '请仔细并完整填写所有问卷', wait = 1000 } = this.options;
    const content = JSON.stringify(questionnaire.collectAnswers());
    this.answers.now();
    const sending = () =>
      questionnaire.enableSubmit
        ? send(content).pipe(tap(() => this.removeDraft()))
        : throwError(() => new Refusal({ msg }));
    const sent = await this.underLoading(() => timer(wait).pipe(switchMap(sending)), { success: '提交成功', ...texts });
    if (!questionnaire.enableSubmit) {
      questionnaire.showMissing();
      this.leadToMissing();
    }
    return sent;
  }

  private open(): Observable<QuestionnaireContent | null> {
    const draft = this.options.draft?.();
    const begun = draft && this.drafts.read(draft.name, draft.owner);
    return begun ? of(begun) : this.load();
  }

  private removeDraft(): void {
    this.handedOn = textsIn(this.questionnaire?.questionList);
    this.answers.drop();
    const draft = this.options.draft?.();
    if (draft) this.drafts.remove(draft.name, draft.owner);
  }

  private saveToLocal(): void {
    const draft = this.options.draft?.();
    if (draft && this.questionnaire) this.drafts.write(draft.name, draft.owner, this.questionnaire);
  }
}
