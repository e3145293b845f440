/*
 * Tests the circles' code with little of the app around it: a small fake stands in for the HTTP
 * client or the navigation where one is needed. `pageWith` gives helpers such as `batches` and
 * `likeTopic` a component to live in. Answers come at once through `of`, or are held back in a
 * `Subject` where the order of their arrival is what matters.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { HistoryStack } from '@core/navigation/history-stack';
import { pageWith } from '@core/navigation/testing/page-life';
import { StateService } from '@core/state/state.service';
import { Subject, firstValueFrom, of } from 'rxjs';
import { batches } from './batches';
import { SocialFooterTabsComponent } from './components/social-footer-tabs.component';
import { FirstDivisionPipe } from './first-division.pipe';
import { likeTopic } from './like-topic';
import { SocialServer } from './social.server';
import { SocialUser } from './social-user';

it('"换一批" goes through the pages, and begins again where the server has fewer by now', async () => {
  // `load` reads this at each call, so lowering it later plays a server that has lost pages.
  let pages = 3;
  const asked: number[] = [];
  const load = ({ pageNum }: { pageNum: number }) => {
    asked.push(pageNum);
    return of({ list: pageNum > pages ? [] : [`circle ${pageNum}`], pages });
  };
  const { has: circles } = pageWith(() => batches(load)).componentInstance;
  await circles.refresh();
  for (let step = 0; step < 4; step++) await circles.next();
  // Page 3 is the last of 3, so the third step goes back to 1 and the fourth to 2.
  expect(asked).toEqual([1, 2, 3, 1, 2]);
  // A second tap while the first is under way, and the page that loads again by itself.
  await Promise.all([circles.refresh(), circles.next(), circles.next(), circles.refresh()]);
  // From page 2 the two taps together make one step, to 3; had both counted, the second would have
  // gone round to 1.
  expect(circles.items).toEqual(['circle 3']);
  pages = 1;
  // Page 3 is past the end now and comes back empty, which must lead to page 1 and not to an empty
  // list.
  await circles.refresh();
  expect(circles.items).toEqual(['circle 1']);
});

it('takes for done only what the social server says it has done', async () => {
  const answer = { httpCode: 200, msg: '请求成功', data: {} };
  const request = vi.fn(() => of<object>(answer));
  TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
  const server = TestBed.inject(SocialServer);
  await expect(firstValueFrom(server.goodTopic(7))).resolves.toEqual({});
  await expect(firstValueFrom(server.create({ receiver: 1, content: '好' }))).resolves.toEqual({});
  // Refused in both ways at once: `goodTopic` goes by the envelope's `msg`, `create` by
  // `unlessRefused`, for which only `success: false` is a refusal. The empty `data` before
  // therefore counted as done.
  request.mockReturnValue(of({ ...answer, msg: '您已被禁言', data: { success: false } }));
  await expect(firstValueFrom(server.goodTopic(7))).rejects.toThrow('您已被禁言');
  await expect(firstValueFrom(server.create({ receiver: 1, content: '好' }))).rejects.toThrow('您已被禁言');
  // Of several patients, some may have been invited.
  const invitation = { expertCircleId: 5, socialCircleId: 6, userIds: '7,8' };
  await expect(firstValueFrom(server.inviteEccCircle(invitation))).resolves.toBe('您已被禁言');
  request.mockReturnValue(of({ httpCode: 200 }));
  await expect(firstValueFrom(server.inviteEccCircle(invitation))).resolves.toBe('邀请成功');
});

it.each([
  ['done', [true, 4]],
  ['refused', [false, 3]],
])('a like that is %s meanwhile holds against a list that was asked for before', async (outcome, expected) => {
  const requests: Subject<object>[] = [];
  // `push` returns the new length, so one less is the index of the subject just added.
  const request = () => requests[requests.push(new Subject()) - 1];
  TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
  const server = TestBed.inject(SocialServer);
  const { has: like } = pageWith(() => likeTopic()).componentInstance;
  const row = () => ({ socialTopicId: 7, goodByCurrent: false, goodNum: 3 });
  const shown = { ...row() };
  // Both lists are asked for before the like, so both bring the old state with 3 likes. The order
  // of sending gives `early`, `late` and `sent` their places below.
  const lists = [0, 1].map(() => firstValueFrom(server.socialTopicList({ pageNum: 1, pageSize: 10 })));
  // The id is text here and a number in the rows; both must mean the same post.
  const liking = like('7', shown);
  const [early, late, sent] = requests;
  const arrive = (list: Subject<object>) => list.next({ httpCode: 200, msg: '', data: { list: [row()] } });

  arrive(early);
  const [loaded] = await lists[0];
  // The like is still unanswered, yet counts already in what arrives: 3 + 1 = 4.
  expect([loaded.goodByCurrent, loaded.goodNum]).toEqual([true, 4]);
  // The same post on its new card.
  await expect(like(7, loaded)).resolves.toBe(false);
  sent.next({ httpCode: 200, msg: outcome === 'done' ? '请求成功' : '您已被禁言', data: {} });
  await expect(liking).resolves.toBe(outcome === 'done');
  // This list still says 3 and not liked. After a like that was done it must show 4, after a
  // refused one 3, and both earlier cards must agree with it.
  arrive(late);
  for (const post of [shown, loaded, ...(await lists[1])]) {
    expect([post.goodByCurrent, post.goodNum]).toEqual(expected);
  }
});

it('believes nothing that was said of a former user', () => {
  const user = TestBed.inject(SocialUser);
  const signIn = (userId: number, roleType: string) =>
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId, roleType } as never);
  signIn(2001, 'doctor');
  // Kept as text while the signed-in id is a number; `is` compares them as strings.
  user.keep({ role: 'doctor' as never, userId: '2001' });
  expect([user.roleType, user.is('2001')]).toEqual(['doctor', true]);
  // The kept id 2001 no longer matches, so `roleType` passes over the kept role and reads the one
  // in the state.
  signIn(1001, 'patient');
  expect([user.roleType, user.is(2001), user.is(1001)]).toEqual(['patient', false, true]);
});

// A writing page or an open post in the stack makes the tab of another page open above it, even
// from further down. The tab of the writing page itself may switch back to it.
it.each([
  [['social-home', 'social-find'], 'social-home', 'switches'],
  [['social-home', 'social-write-post'], 'social-home', 'opens above'],
  [['social-home', 'social-write-post', 'social-me'], 'social-home', 'opens above'],
  [['social-home', 'social-write-post', 'social-home'], 'social-write-post', 'switches'],
  [['social-home', 'social-post-info', 'social-me'], 'social-home', 'opens above'],
] as const)('with %j open, the tab of %s %s, and nothing that is being written goes', (pages, tab, way) => {
  const historyStack = new HistoryStack();
  for (const page of pages) historyStack.pushState({ url: `/social/${page}` });
  const ways: string[] = [];
  const useValue = { historyStack, push: () => ways.push('opens above'), switchTo: () => ways.push('switches') };
  TestBed.configureTestingModule({ providers: [{ provide: AppNavController, useValue }] });
  const tabs = TestBed.createComponent(SocialFooterTabsComponent).componentInstance;
  tabs.current = pages.at(-1) as 'social-home';
  tabs.open(`social/${tab}`);
  expect(ways).toEqual([way]);
});

// A division with only a picture, or with the class `img`, is passed over; text before the first
// division leaves the content whole. The result stays markup, so `a&lt;b` isn't decoded.
it.each([
  ['<div>a&lt;b</div><div>第二行</div>', 'a&lt;b'],
  ['<div><img src="x"></div><div class="img">图</div><div>字 <b>重</b></div>', '字 <b>重</b>'],
  ['没有分段 <i>的</i>', '没有分段 <i>的</i>'],
  ['第一行<div>第二行</div>', '第一行<div>第二行</div>'],
  [null, ''],
])('a card shows of %j its first division', (content, shown) => {
  expect(new FirstDivisionPipe().transform(content)).toBe(shown);
});
