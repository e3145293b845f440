/*
 * Runs community server operations against a stubbed HTTP client and checks what their callers
 * receive. The first table covers replies that are unwrapped or passed on with fields beside
 * `data`; the second covers an answer whose own `code` decides between success and refusal. Each
 * case sets up its stub before it injects a server.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { type Observable, firstValueFrom, of } from 'rxjs';
import { MembershipServer } from './communities/membership.server';
import { SearchServer } from './communities/search.server';
import { ConversationServer } from './conversation/conversation.server';
import { QuestionServer } from './questions/question.server';

describe('the community operations whose callers do not get the reply as it came', () => {
  const order = { expertCircleId: 501, money: 99, orderFrom: 'app' } as const;
  const question = { ...order, questionContent: '能停药吗' };
  const made = { orderId: 1, orderNo: '2021' };

  // The calls are wrapped in functions because the table is built before any test runs, when the
  // stub is not yet provided.
  it.each<[string, () => Observable<unknown>, object, unknown]>([
    ['a membership’s order', () => TestBed.inject(MembershipServer).createExpandOrderMain(order), { data: made }, made],
    [
      'a question’s order',
      () => TestBed.inject(QuestionServer).createQuestionOrderMain(question),
      made,
      { httpCode: 200, ...made },
    ],
    [
      'a conversation',
      () => TestBed.inject(ConversationServer).getQuestionDetailByState({ pageNum: 1, pageSize: 10 }),
      {},
      { code: 200 },
    ],
    [
      'what a search found',
      () => TestBed.inject(SearchServer).searchFromMemberList('周', 1),
      { data: { list: [1] } },
      [1],
    ],
    ['a search without a result', () => TestBed.inject(SearchServer).searchFromArticleList('周', 1), {}, []],
  ])('%s', async (_title, call, reply, expected) => {
    // The row's reply is laid over a successful `httpCode`, so an empty object stands for a
    // success that brings nothing.
    const request = () => of({ httpCode: 200, ...reply });
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
    const result = await firstValueFrom(call());
    // Lists must match exactly, so that an empty result is really empty. Objects need only contain
    // the expected fields, since the reply may carry more.
    if (Array.isArray(expected)) expect(result).toEqual(expected);
    else expect(result).toMatchObject(expected as object);
  });

  it.each([
    ['done', '200'],
    ['refused', 500],
  ])('an answer that the `code` beside `data` says to be %s', async (outcome, code) => {
    // `httpCode` is 200 in both cases, which leaves `code` alone to decide, whether it comes as
    // text or as a number.
    const request = () => of({ httpCode: 200, code, msg: '该问题已被撤回' });
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
    const answer = { questionId: 34, answerContent: '三天后复查' };
    const sent = firstValueFrom(TestBed.inject(ConversationServer).answerQuestion(answer));
    // Turns both endings into a value to compare. A rejection that is no refusal, or has another
    // reason, gives something falsy and matches neither outcome.
    const told = sent.then(
      () => 'done',
      ({ isRefused, reason }) => isRefused && reason === '该问题已被撤回' && 'refused',
    );
    expect(await told).toBe(outcome);
  });
});
