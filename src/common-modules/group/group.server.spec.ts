/*
 * Checks what callers of the community operations receive when it differs from the raw reply. Each
 * row gives a call, the body that the server answers with and the result expected. The HTTP client
 * is replaced by a stub, so no request leaves the test.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { type Observable, firstValueFrom, of } from 'rxjs';
import { GroupServer } from './group.server';

describe('the community operations whose callers do not get the reply as it came', () => {
  const order = { expertCircleId: 501, money: 99, orderFrom: 'app' } as const;
  const question = { ...order, questionContent: '能停药吗' };
  const made = { orderId: 1, orderNo: '2021' };

  it.each<[string, (server: GroupServer) => Observable<unknown>, object, unknown]>([
    ['a membership’s order', (server) => server.createExpandOrderMain(order), { data: made }, made],
    ['a question’s order', (server) => server.createQuestionOrderMain(question), made, { httpCode: 200, ...made }],
    ['a conversation', (server) => server.getQuestionDetailByState({ pageNum: 1, pageSize: 10 }), {}, { code: 200 }],
    ['what a search found', (server) => server.searchFromMemberList('周', 1), { data: { list: [1] } }, [1]],
    ['a search without a result', (server) => server.searchFromArticleList('周', 1), {}, []],
  ])('%s', async (_title, call, reply, expected) => {
    // The stub takes no notice of its arguments: paths and request bodies are not checked here,
    // only what becomes of the reply. A search without a result thus answers with just `{
    // httpCode: 200 }`.
    const request = () => of({ httpCode: 200, ...reply });
    // Must come before the `inject` below, which creates the server with the client provided at
    // that time.
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
    const result = await firstValueFrom(call(TestBed.inject(GroupServer)));
    // Lists must match exactly, so `[]` accepts nothing but an empty list. Objects may carry more
    // fields than the row names.
    if (Array.isArray(expected)) expect(result).toEqual(expected);
    else expect(result).toMatchObject(expected as object);
  });
});
