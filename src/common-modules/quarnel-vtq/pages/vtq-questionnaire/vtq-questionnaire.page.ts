/*
 * Shows an investigation questionnaire, keeps a draft of it, and sends it once no answer is
 * missing. Entering loads the questions together with earlier answers and the list of past
 * records, and fills the answers into the question objects. `choose` and `takeOver` change those
 * same objects, and saving, leaving and sending read them from `questionList.value`. Leaving
 * writes the draft and pops the page; sending removes the draft and puts the analysis in the
 * page's place.
 */
import { Component, inject } from '@angular/core';
import { type Id, required } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { savedSoon } from '@core/timing/saved-soon';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { QuestionCardComponent, leadToMissing } from '@shared/questionnaires/question-card.component';
import { type Observable, catchError, forkJoin, map, of, tap } from 'rxjs';
import { ModalHistoryComponent } from '../../components/modal-history/modal-history.component';
import { VtqPageType } from '../../examinations';
import { OwnDrafts } from '../../own-drafts';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import {
  type InvestigationAnswer,
  type InvestigationRecordSummary,
  InvestigationQuestionType,
} from '../../questionnaires';
import {
  type AnsweredQuestion,
  answerInvestigation,
  investigationAnswers,
  fillInInvestigation,
  isInvestigationAnswered,
  isAnyOf,
  isChosen,
  isTyped,
} from './investigation';

/**
 * Typed as a full `Record`, so a new question type does not compile until it has a name here.
 */
const typeNames: Record<InvestigationQuestionType, string> = {
  [InvestigationQuestionType.Text]: '填空题',
  [InvestigationQuestionType.LongText]: '填空题',
  [InvestigationQuestionType.TrueOrFalse]: '是非题',
  [InvestigationQuestionType.One]: '单选题',
  [InvestigationQuestionType.Any]: '多选题',
};

/**
 * Counts across all instances of the page, since it lives in the module and not in the class.
 */
let opened = 0;

/** An investigation questionnaire, on one page. */
@Component({
  selector: 'vtq-questionnaire-page',
  imports: [AppSharedModule, QuestionCardComponent],
  templateUrl: './vtq-questionnaire.page.html',
  styleUrls: ['../../../../shared/questionnaires/option-row.css', './vtq-questionnaire.page.css'],
})
export class VtqQuestionnairePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly drafts = inject(OwnDrafts);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly leadToMissing = leadToMissing();
  private readonly userHasChanged = userHasChanged();

  private readonly params = this.appNavCtrl.getParams<'quarnel-vtq/vtq-questionnaire'>()!;
  /**
   * One draft for each template: template 31 is kept under `template_questionnaire_31`. Reading,
   * writing and removing must use this same key, or an old draft would come back.
   */
  private readonly draft = `template_questionnaire_${this.params.templateId}`;
  readonly title = this.params.title ?? '';
  readonly questionList = loaded(() => this.getListByTemplate());
  /**
   * Collects the answers when the save runs, not when it is asked for, so it stores the latest
   * state. Before the questions are there, it has an empty list to keep.
   */
  readonly answers = savedSoon(() => this.drafts.keep(this.draft, investigationAnswers(this.questionList.value ?? [])));
  /** Newest first. */
  recordList: InvestigationRecordSummary[] = [];
  /** The user has tried to send, and sees what is missing. */
  isTried = false;

  readonly isTyped = isTyped;
  readonly isAnyOf = isAnyOf;
  readonly isAnswered = isInvestigationAnswered;
  readonly isChosen = isChosen;
  readonly choose = answerInvestigation;
  /** Before the names of groups of choices: the same questionnaire may be open twice. */
  readonly group = `questionnaire-${++opened}-`;

  constructor() {
    wayBack(() => this.saveAndLeave());
  }

  ionViewWillEnter(): void {
    // Nobody goes on with what another person of the family has answered.
    if (this.userHasChanged()) {
      this.appNavCtrl.pop();
    } else if (!this.questionList.isThere) {
      // Another load would take away what the user has answered.
      void this.questionList.refresh();
    }
  }

  headingOf({ questionContent, questionType }: AnsweredQuestion, index: number): string {
    return `${index + 1}.${questionContent}（${typeNames[questionType]}）`;
  }

  /** What every way back does. */
  saveAndLeave(): void {
    const answers = investigationAnswers(this.questionList.value ?? []);
    // With nothing answered there is nothing to write, and the user leaves without a message.
    if (answers.length) {
      const isKept = this.drafts.write(this.draft, answers);
      void this.toastUtils.showToast(isKept ? '保存成功' : '保存失败');
    }
    this.answers.drop();
    this.drafts.endFilling(this.draft);
    this.appNavCtrl.pop();
  }

  async submit(): Promise<void> {
    // The `!` relies on the questions being there: this may be called only after they have loaded.
    const questions = this.questionList.value!;
    const { templateId } = this.params;
    const answers = investigationAnswers(questions);
    // Set before the check, so that the gaps are marked by the time the user is led to them.
    this.isTried = true;
    // `investigationAnswers` leaves out unanswered questions, so a shorter list means gaps. With 3
    // of 5 answered the message says 3/5, and nothing is sent.
    if (answers.length < questions.length) {
      const progress = `当前问卷进度${answers.length}/${questions.length},请完整填写问卷`;
      void this.toastUtils.showToast(progress, 2200);
      this.leadToMissing();
      return;
    }
    this.answers.hurry();
    // The draft goes only when the reply has come. If sending fails, `tap` does not run and the
    // answers are still kept.
    const save = () =>
      this.server.saveOrUpdateRecord(answers, templateId).pipe(tap(() => this.drafts.remove(this.draft)));
    const saved = await this.underLoading(save);
    // Without a result the page stays open with its answers, and the user can send again.
    if (!saved) return;
    const { investigationRecordId } = saved;
    const params = { investigationRecordId, hideBackButton: true, pageType: VtqPageType.ElderlyQuestion };
    // What was sent closes: the way back does not lead to it, to be sent once more.
    void this.appNavCtrl.replace('quarnel-vtq/analyzing-exam', params);
  }

  async chooseRecord(): Promise<void> {
    const { templateId } = this.params;
    const recordId = await this.modalUtils.openDialog<Id>(ModalHistoryComponent, { templateId });
    // Undefined means that no record was picked. The comparison is exact, so that an id of 0 would
    // still be taken over.
    if (recordId !== undefined) await this.takeOver(recordId);
  }

  async takeOver(recordId: Id): Promise<void> {
    const load = () => this.server.getRecordDetail(recordId).pipe(map(required));
    const found = await this.underLoading(load, { onlyReads: true });
    if (!found) return;
    // Answers from the record replace those on the page, question by question. What the user has
    // answered elsewhere stays, so the result can be a mixture of both.
    fillInInvestigation(this.questionList.value ?? [], found.record?.qaArray ?? []);
    // `fillInInvestigation` only changes the objects in memory; the draft has to be asked for
    // separately.
    this.answers.soon();
  }

  /** The questions with the answers that the user has kept, or else has sent last. */
  private getListByTemplate(): Observable<AnsweredQuestion[] | null> {
    const { templateId } = this.params;
    // They stand above the questions, which would move under the user's finger if they came later.
    const records = this.server.getRecordList(templateId, 0, 10).pipe(catchError(() => of([])));
    // Waits for all three, and fills in the answers before the questions are handed on. The other
    // two requests turn a failure into an empty list, so only a failure of the questions
    // themselves stops the page. A template without questions gives null instead of an empty list.
    return forkJoin([this.server.getListByTemplate(templateId), this.answersSoFar(), records]).pipe(
      tap(([questions, answers]) => fillInInvestigation(questions, answers)),
      tap(([, , recordList]) => (this.recordList = recordList)),
      map(([questions]) => (questions.length ? questions : null)),
    );
  }

  private answersSoFar(): Observable<InvestigationAnswer[]> {
    const { templateId, saveBeforeFlag } = this.params;
    const draft = this.drafts.read<InvestigationAnswer>(this.draft);
    // A draft wins over what was sent, even an empty one, because an empty array is truthy.
    // Without a draft, the server is asked only if the user has filled in this questionnaire
    // before.
    if (draft || !saveBeforeFlag) return of(draft ?? []);
    return this.server.getLatestRecord(templateId).pipe(
      map((latest) => latest?.record?.qaArray ?? []),
      catchError(() => of([])),
    );
  }
}
