/*
 * Sends the answers it was handed, turns the reply into questions, and on submission pushes the
 * next step with the new answers. The steps share no state: session id, answers and the way out
 * travel in the navigation parameters, so each step has to hand all of them on. Entering starts
 * the requests, the session id coming first where there is none. Without parameters the page stays
 * idle.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of, switchMap, tap } from 'rxjs';
import {
  OTHER_OPTION,
  type AskedQuestion,
  answerTo,
  askedQuestion,
  chooseAnswer,
  isShown,
  rate,
} from '../../asked-question';
import {
  type ResultEvent,
  QuestionAnswerFinalComponent,
} from '../../components/question-answer-final/question-answer-final.component';
import { QuestionAnswerServer, type StepAnswers } from '../../question-answer.server';
import { sequenceStart } from '../../sequence';

/**
 * One step of the self-diagnosis: sends the answers of the page before, and asks what the server wants to know next. Every
 * step is a page of its own, so that the user can go back and answer differently. The last one shows the result.
 */
@Component({
  selector: 'question-answer-home-page',
  imports: [AppSharedModule, KeywordLinkContentDirective, QuestionAnswerFinalComponent],
  templateUrl: './question-answer-home.page.html',
  styleUrl: './question-answer-home.page.css',
})
export class QuestionAnswerHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly qaServer = inject(QuestionAnswerServer);
  private readonly toastUtils = inject(ToastUtils);

  /**
   * The start of the sequence has 0; `submit` adds one for the next route.
   */
  readonly pageSequence = Number(inject(ActivatedRoute).snapshot.paramMap.get('pageSequence'));
  readonly params = this.appNavCtrl.getParams<`question-answer/question-answer-home/${string}`>();
  /** This page begins the dialogue. */
  readonly firstPage = !!this.params && !this.params.sessionResultId;
  /**
   * The parameters are spread last, so what the page before has handed on wins over the defaults.
   * The first page starts with an empty id, which `withSession` fills in.
   */
  private readonly submitData: StepAnswers = {
    queList: [],
    sessionResultId: this.params?.sessionResultId ?? '',
    type: 0,
    ...this.params?.submitData,
  };

  readonly questions = loaded(() => this.nextQuestions(), { failure: '' });
  /** What the server has understood of the description on the first page. */
  readonly tip = loaded(() => this.qaServer.getTipSymptomDescAnon(this.description!).pipe(map((data) => data?.result)));

  /**
   * The template can reach only members of the class, so the imported constant and functions are
   * repeated here.
   */
  readonly OTHER_OPTION = OTHER_OPTION;
  readonly isShown = isShown;
  readonly rate = rate;
  private isOpeningNext = false;
  /** What stood in the text fields when the questions came, or when the answers went on to the next page. */
  private handedOn: unknown[] = [];

  constructor() {
    // Passed as functions because the values change after construction: the questions arrive
    // later, and `handedOn` is replaced as the page goes on.
    askBeforeLeaving(
      () => textsIn(this.questions.value),
      () => this.handedOn,
    );
  }

  ionViewWillEnter(): void {
    if (!this.params) return;
    // The page is entered again on the way back from a later step. Asking again then would replace
    // the questions and lose the answers in them.
    if (!this.questions.isThere && !this.questions.loading) void this.questions.refresh();
    if (this.description && !this.tip.isThere && !this.tip.loading) void this.tip.refresh();
  }

  get hasResult(): boolean {
    return !!this.questions.value?.some(({ layout_type }) => layout_type === '4');
  }

  choose(question: AskedQuestion, name: string): void {
    // Gets the whole list, hidden questions included: one that 男 has hidden must be found again
    // when 女 is chosen.
    chooseAnswer(question, name, this.questions.value!);
  }

  async submit(): Promise<void> {
    const questions = this.questions.value?.filter(isShown);
    // A second tap would open the next step twice, and answer twice.
    if (!questions || this.isOpeningNext) return;
    // Goes through all shown questions before any check, so marks from an earlier try disappear
    // where an answer has been given since. The comparison is with `undefined`, as an empty text
    // is a valid answer to layout 11.
    for (const question of questions) question.isIncomplete = answerTo(question) === undefined;
    if (questions.some(({ isIncomplete }) => isIncomplete)) {
      void this.toastUtils.showToast('请完整输入内容');
      return;
    }
    const queList = questions.map((question) => ({ answer: answerTo(question)!, qid: question.qid }));
    // The page's own flag, not the one in `params`, which speaks of the page before.
    const { firstPage } = this;
    const { backPage, closePage } = this.params!;
    // Taken from `submitData`, since on the first page the parameters have no id.
    const { sessionResultId } = this.submitData;
    this.handedOn = textsIn(questions);
    // Set before the push begins, so that a second call in the meantime returns early.
    this.isOpeningNext = true;
    // The answers go into a new object, and this page's `submitData` keeps those it was asked
    // with. `finally` frees the button even when the push fails, so the user can come back and
    // submit again.
    await this.appNavCtrl
      .push(`question-answer/question-answer-home/${this.pageSequence + 1}`, {
        submitData: { ...this.submitData, queList },
        firstPage,
        backPage,
        closePage,
        sessionResultId,
      })
      .finally(() => (this.isOpeningNext = false));
  }

  close(): void {
    this.appNavCtrl.back(sequenceStart(this.params));
  }

  openPlan({ type, info }: ResultEvent): void {
    // The type completes the path: "inspection" opens
    // `question-answer/question-answer-inspection`. `info` already brings `backPage`; only
    // `closePage` has to be added.
    void this.appNavCtrl.push(`question-answer/question-answer-${type}`, {
      ...info,
      closePage: this.params?.closePage,
    });
  }

  openDisease(disease: KeywordLinkItem): void {
    // The second argument is the way back to this very step.
    this.knowledgePages.open(disease, `question-answer/question-answer-home/${this.pageSequence}`);
  }

  /** The first answer of the first page, to be looked at on the second. */
  private get description() {
    const { queList, sessionResultId } = this.submitData;
    const [first] = queList;
    // `undefined` wherever there is nothing to look at; `ionViewWillEnter` checks this before it
    // refreshes the tip, which relies on it.
    return this.params?.firstPage && first ? { sessionResultId, symptomDesc: first.answer } : undefined;
  }

  private nextQuestions(): Observable<AskedQuestion[]> {
    // The request is built inside `switchMap`, once the id stands in `submitData`. `submit` does
    // not hand `content` on, so it fills text questions on the first page only.
    return this.withSession().pipe(
      switchMap(() => this.qaServer.nextQueQuestion(this.submitData)),
      map(({ result }) => result!.map((question) => askedQuestion(question, this.params?.content))),
      tap((questions) => (this.handedOn = textsIn(questions))),
    );
  }

  private withSession(): Observable<unknown> {
    // Has to emit once, or the `switchMap` that follows would never ask for questions.
    if (this.submitData.sessionResultId) return of(undefined);
    // Kept in `submitData`, so a retry after failed questions goes on with the same session.
    return this.qaServer.getSessionResultId().pipe(tap(({ id }) => (this.submitData.sessionResultId = id!)));
  }
}

/**
 * Other layouts give an empty text instead of being left out, so each place in the result still
 * matches its question. While no questions have come, the list is empty.
 */
const textsIn = (questions: AskedQuestion[] = []) =>
  questions.map(({ layout_type, answer }) => (layout_type === '3' ? answer : ''));
