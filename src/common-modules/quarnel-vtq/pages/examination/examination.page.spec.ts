/*
 * Drives the examination page through queueing, being called, measuring and finishing, with the
 * server, the queue news and the dialogs all under the test's control. `place` is what the server
 * knows of the user's place, and `news` only prompts the page to ask for it again. `open` builds
 * the page and enters it, `hear` changes the place and announces it, and `answers` settles how
 * dialogs close. Many tests hold back a reply with a `Subject`, to fix the order in which answers
 * and news arrive.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { OwnAccount } from '@core/login/own-account';
import { Session } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { StateService } from '@core/state/state.service';
import { type Stage, setStage } from '@core/testing/stage';
import { TestBed } from '@angular/core/testing';
import { Subject, throwError } from 'rxjs';
import { ModalConfirmComponent } from '../../components/modal-confirm/modal-confirm.component';
import { ModalExaminationBConfirmComponent } from '../../components/modal-examination-b-confirm/modal-examination-b-confirm.component';
import { ModalLineUpConfirmComponent } from '../../components/modal-line-up-confirm/modal-line-up-confirm.component';
import { ModalLineUpComponent } from '../../components/modal-line-up/modal-line-up.component';
import { VtqQueueType } from '../../kiosk-queue';
import { QueueNews } from './queue-news';
import { VtqExaminationPage } from './examination.page';

const { ExaminationA, ExaminationB } = VtqQueueType;
const finish = 'vtqPhysicalExaminationMain/finishExamAnon';
const home = 'quarnel-vtq/quarnel-vtq-home';
/**
 * An error that the server itself has answered with. A lost answer is built with status 0 instead,
 * and leaves open whether the server has acted.
 */
const refused = (msg: string) => throwError(() => new RequestFailure({ httpCode: 500, msg }));
/**
 * Only the first item has been measured, which `saveBeforeFlag` tells. One value is enough to
 * finish, so this list allows it.
 */
const items = [
  { vtqExaminationItemId: 2, vtqExaminationItemName: '身高体重', saveBeforeFlag: true },
  { vtqExaminationItemId: 3, vtqExaminationItemName: '人体成分' },
];

describe('the way through an examination', () => {
  // Null where the server knows of no place. It is read anew for each request, so a change shows
  // only once the page asks again.
  let place: Record<string, unknown> | null;
  let news: Subject<void>;
  // Returns the `news` of the moment of the call, as `beforeEach` puts a new subject there for
  // each test.
  const about = vi.fn(() => news);
  /** What the dialogs are closed with. One that is not named stays open. */
  let answers: Map<unknown, unknown>;
  // `has` and not `get` decides, since undefined is an answer of its own: the dialog was closed
  // without a choice. A dialog without an entry never settles, so whatever awaits it does not go
  // on.
  const openDialog = vi.fn((component: unknown, _props?: object) =>
    answers.has(component) ? Promise.resolve(answers.get(component)) : new Promise(() => undefined),
  );
  // Counts the dialogs that call the user to the machines, not all dialogs.
  const notices = () => openDialog.mock.calls.filter(([component]) => component === ModalLineUpConfirmComponent).length;

  beforeEach(() => {
    // Nothing that one test has stored may reach the next.
    localStorage.clear();
    place = null;
    news = new Subject();
    // With state 1 the user agrees to join queue A, with state 0 not. `ModalConfirmComponent` has
    // no entry, so it stays open until a test names its answer.
    answers = new Map<unknown, unknown>([
      [ModalLineUpComponent, { state: 1 }],
      [ModalExaminationBConfirmComponent, 3],
    ]);
    about.mockClear();
    openDialog.mockClear();
  });

  // The replies of a test are spread last and replace the defaults of the same operation. A
  // function among them is called for each request, which lets a reply change over time.
  async function open(queueType: VtqQueueType, replies: Record<string, unknown> = {}) {
    const stage = setStage(VtqExaminationPage, {
      params: { queueType },
      user: { userId: 7, name: '周建国', phone: '13800001001' },
      replies: {
        'vtqPhysicalExaminationUserInfo/authorize': {
          code: 0,
          quarnelUserFlag: true,
          waitingNumber: 2,
          examUserId: 507,
        },
        'vtqQueue/preQueue': { code: 0, noFreeVoucherNumber: 1 },
        'vtqQueue/myQueueInfo': () => place,
        'vtqQueue/addQueue': { code: 0, examQueueId: 31, orderNumber: 'A31', waitingNumber: 2 },
        'vtqExaminationItem/getList': items,
        [finish]: { code: 0, vtqPhysicalExaminationMainId: 9 },
        'vtqQueue/updateQueueClose': { code: 0 },
        'vtqQueue/quitQueue': { code: 0 },
        ...replies,
      },
      providers: [
        { provide: QueueNews, useValue: { about } },
        { provide: ModalUtils, useValue: { openDialog } },
      ],
    });
    await stage.enter();
    return stage;
  }

  // States as the tests use them: '01' waits, '02' is called, '03' is being examined, '05' has
  // ended, and '00' or no place at all is out of the queue. `more` is spread last and may override
  // the id or the number waiting.
  async function hear(stage: Stage<unknown>, state: string | undefined, more: object = {}) {
    place = state ? { examQueueId: 31, orderNumber: 'A31', waitingNumber: 0, state, ...more } : null;
    // Carries no data: the page learns the state only by asking `myQueueInfo`, so `place` has to
    // be set before.
    news.next();
    await stage.settle();
  }

  it('queues under the id of the queue, and leads to the report', async () => {
    const stage = await open(ExaminationA);
    expect(stage.text).not.toContain('当前账户');
    // 507 is the `examUserId` of the authorisation, while the logged-in user has the id 7. Queue A
    // goes by the former.
    expect(about).toHaveBeenLastCalledWith(ExaminationA, 507);
    place = { examQueueId: 31, orderNumber: 'A31', waitingNumber: 2, state: '01' };
    await stage.tap('开始体检');
    expect(stage.sent('vtqQueue/addQueue')).toEqual([{ queueType: 1, userId: 507 }]);
    expect(stage.text).toMatch(/体检编号\s?A31.*您前面还排有\s?2\s?人/);

    // The same call is heard twice, and only one notice may open.
    await hear(stage, '02', { accessCode: '0815' });
    await hear(stage, '02', { accessCode: '0815' });
    expect(notices()).toBe(1);
    expect(stage.text).toContain('0815');

    await hear(stage, '03');
    // The order of the list and the state of each item are checked together: the item with
    // `saveBeforeFlag` is shown as measured, the other not.
    expect(stage.text).toMatch(/身高体重\s?已检测\s?人体成分\s?未检测/);
    await stage.tap('人体成分');
    const item = { orderNumber: 'A31', title: '人体成分', examItemId: 3, queueType: 1 };
    expect(stage.opened).toEqual([['quarnel-vtq/item-detail', item]]);

    // Has to be set before the examination ends: the way to the report opens only once this dialog
    // is closed.
    answers.set(ModalConfirmComponent, 1);
    await hear(stage, '05');
    await stage.tap('完成体检');
    const report = { examMainId: 9, pageType: 1, hideBackButton: true };
    await vi.waitFor(() => expect(stage.opened.at(-1)).toEqual(['quarnel-vtq/exam-detail', report]));
    // The device has reported its end half a second before, which is to be heard of as well.
    await new Promise((resolve) => setTimeout(resolve, 600));
    // State '05' and the button both lead to the end, but only one request may come of it. Without
    // the wait above, a second one would come too late to be noticed.
    expect(stage.sent(finish)).toHaveLength(1);
    expect(stage.sent('vtqQueue/updateQueueClose')).toEqual([{ examQueueId: 31 }]);
  });

  // Both begin with a call that lapses. With '00' the place is gone and the start button is back,
  // with '01' the user keeps a place behind three others.
  it.each([
    [{ state: '00', waitingNumber: 0 }, '已过号，请重新排队', '开始体检'],
    [{ state: '01', waitingNumber: 3 }, '已过号，需要重新等候', '您前面还排有3人'],
  ])('tells of a missed turn, and calls for the next one as for the first: %o', async (after, told, shown) => {
    const stage = await open(ExaminationA);
    await hear(stage, '02', { accessCode: '0815' });
    await hear(stage, after.state, after);
    expect(stage.told).toEqual([told]);
    expect(stage.text.replaceAll(' ', '')).toContain(shown);
    expect(stage.text).not.toContain('0815');
    // A missed turn has to clear the memory of the first notice, or this second call would pass in
    // silence.
    await hear(stage, '02', { accessCode: '4711' });
    expect(notices()).toBe(2);
  });

  // Which message is told depends on the state before the loss: waiting, called or being examined.
  // Who had no place has lost none, so the last case tells nothing.
  it.each([
    ['01', '00', '您已不在队伍中，如需体检，请重新排队'],
    ['01', undefined, '您已不在队伍中，如需体检，请重新排队'],
    ['02', undefined, '已过号，请重新排队'],
    ['03', undefined, '本次体检已结束。如已生成报告，可在“我的报告”中查看。'],
    [undefined, undefined, undefined],
  ])('lets nobody wait for a place that is gone: %s, then %s', async (before, after, told) => {
    const stage = await open(ExaminationA);
    await hear(stage, before);
    await hear(stage, after);
    // Heard a second time, as the loss may be told only once.
    await hear(stage, after);
    expect(stage.told).toEqual(told ? [told] : []);
    expect(stage.text).toContain('开始体检');
  });

  it('asks at once whether to join queue A, with what it knows of the queue', async () => {
    answers.set(ModalLineUpComponent, { state: 0 });
    // Stays unanswered at first, so the first dialog can only show the 2 of the authorisation.
    // After the answer, the second one shows 4.
    const answer = new Subject();
    const stage = await open(ExaminationA, { 'vtqQueue/myQueueInfo': answer });
    await stage.tap('开始体检');
    answer.next({ state: '00', waitingNumber: 4 });
    await stage.tap('开始体检');
    expect(openDialog.mock.calls).toEqual(
      [2, 4].map((lineUpNum) => [ModalLineUpComponent, { isQuarnelVip: true, lineUpNum }]),
    );
    // The second tap builds on the first authorisation and does not ask for another.
    expect(stage.sent('vtqPhysicalExaminationUserInfo/authorize')).toHaveLength(1);
  });

  it('goes by the vouchers that there are now', async () => {
    // Shadows the outer `answers`. In order: no voucher on opening, no reply yet for the second
    // entry, one voucher for the tap. The dialog has to show the last, neither the old 0 nor wait
    // for the pending reply.
    const answers = [{ code: 0, noFreeVoucherNumber: 0 }, new Subject(), { code: 0, noFreeVoucherNumber: 1 }];
    const stage = await open(ExaminationB, { 'vtqQueue/preQueue': () => answers.shift() });
    // Back from the shop, over a slow line.
    await stage.enter();
    await stage.tap('开始体检');
    const props = expect.objectContaining({ noFreeVoucherNumber: 1, userName: '周建国' });
    expect(openDialog).toHaveBeenLastCalledWith(ModalExaminationBConfirmComponent, props);
  });

  it('finishes a second examination on the same page', async () => {
    const stage = await open(ExaminationB);
    await hear(stage, '05');
    // Nobody taps here: state '05' alone brings about the end.
    await vi.waitFor(() => expect(stage.sent(finish)).toHaveLength(1));
    // The first place is over. The next one has another id, 32, and whatever kept the first end
    // from being sent twice must not hold it back.
    await hear(stage, '00');
    place = { examQueueId: 32, orderNumber: 'B32', state: '05' };
    await stage.tap('开始体检');
    await vi.waitFor(() => expect(stage.sent(finish)).toHaveLength(2));
  });

  it('lets the user try again after a refused end', async () => {
    // Each request takes the next reply, so the first end is refused and the second succeeds.
    const ends = [refused('设备繁忙'), { code: 0, vtqPhysicalExaminationMainId: 9 }];
    const stage = await open(ExaminationA, { [finish]: () => ends.shift() });
    await hear(stage, '05');
    await vi.waitFor(() => expect(stage.sent(finish)).toHaveLength(1));
    await stage.settle();
    // The closing dialog belongs to a successful end and may not open after a refusal.
    expect(openDialog).not.toHaveBeenCalled();
    await stage.tap('完成体检');
    expect(stage.sent(finish)).toHaveLength(2);
    // `backdropDismiss: false` keeps a tap beside the dialog from closing it.
    expect(openDialog).toHaveBeenLastCalledWith(ModalConfirmComponent, { isEnd: true }, { backdropDismiss: false });
  });

  it('says where the report is when the answer to the end is lost', async () => {
    const lost = () => {
      // The server has carried out the end although its answer never arrives, so the place is
      // already gone when the page asks again.
      place = null;
      return throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    };
    const stage = await open(ExaminationA, { [finish]: lost });
    await hear(stage, '05');
    await vi.waitFor(() => expect(stage.told).toHaveLength(2));
    expect(stage.told).toContainEqual(expect.stringContaining('可在“我的报告”中查看'));
  });

  it('frees the machines at once, also for a user who is on another page', async () => {
    const stage = await open(ExaminationA);
    await stage.leave();
    await hear(stage, '05');
    await vi.waitFor(() => expect(stage.sent('vtqQueue/updateQueueClose')).toEqual([{ examQueueId: 31 }]));
    // The machines are released while the user is away, but the dialog waits until the page is
    // entered again.
    expect(openDialog).not.toHaveBeenCalled();
    await stage.enter();
    expect(openDialog).toHaveBeenCalledWith(ModalConfirmComponent, { isEnd: true }, { backdropDismiss: false });
    // The place is over with it, which is no news.
    await hear(stage, '00');
    expect(stage.told).toEqual([]);
  });

  it('closes an examination by what the machines have measured, whatever the page has heard of', async () => {
    // The first list has no measured item, the next one has. Had the page judged by the list it
    // already showed, it would have refused to finish.
    const lists = [[items[1]], items];
    const stage = await open(ExaminationA, { 'vtqExaminationItem/getList': () => lists.shift() });
    await hear(stage, '03');
    await stage.tap('完成体检');
    expect([stage.sent(finish).length, stage.told]).toEqual([1, []]);
  });

  it('can be closed while news comes faster than the list', async () => {
    // Each request gets a subject of its own, so several lists are under way at once and none is
    // answered before the loop below.
    const lists: Subject<unknown>[] = [];
    const stage = await open(ExaminationA, {
      'vtqExaminationItem/getList': () => {
        lists.push(new Subject());
        return lists.at(-1);
      },
    });
    await hear(stage, '03');
    // Not awaited, as the tap depends on a list that is answered only further down.
    void stage.tap('完成体检');
    await stage.settle();
    await hear(stage, '03');
    await hear(stage, '03');
    // The loop also reaches subjects that are added while it runs, so a request set off by one
    // answer is answered in turn.
    for (const list of lists) {
      list.next(items);
      list.complete();
    }
    await vi.waitFor(() => expect(stage.sent(finish)).toHaveLength(1));
  });

  it('starts also where the place comes while the vouchers are looked up', async () => {
    const looks: Subject<unknown>[] = [];
    const stage = await open(ExaminationB, {
      'vtqQueue/preQueue': () => {
        looks.push(new Subject());
        return looks.at(-1);
      },
    });
    void stage.tap('开始体检');
    await stage.settle();
    // News arrives in the middle of the look-up. It may not cancel the start, so the dialog still
    // has to open once the vouchers are known.
    await hear(stage, '00');
    for (const look of looks) {
      look.next({ code: 0, noFreeVoucherNumber: 1 });
      look.complete();
    }
    await vi.waitFor(() => expect(openDialog).toHaveBeenCalled());
  });

  it('closes no examination without a value', async () => {
    // The only item has no `saveBeforeFlag`, so nothing has been measured and no end may be sent.
    const stage = await open(ExaminationA, { 'vtqExaminationItem/getList': [items[1]] });
    await hear(stage, '03');
    await stage.tap('完成体检');
    expect(stage.told).toEqual(['请至少完成1项检测']);
    expect(stage.sent(finish)).toEqual([]);
  });

  // The third column is the place on the server after the attempt. In the last case the answer is
  // lost but the place exists, so asking again has to bring up its number and not the start
  // button.
  it.each([
    ['refuses', refused('今日已满'), null, '开始体检'],
    ['refuses inside the reply', { code: -1, msg: '今日已满' }, null, '开始体检'],
    [
      'does not answer, and has done it',
      throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))),
      { examQueueId: 31, orderNumber: 'A31', waitingNumber: 2, state: '01' },
      '体检编号',
    ],
  ])('shows the place that the server knows of, where it %s', async (_case, reply, known, shown) => {
    const stage = await open(ExaminationA, { 'vtqQueue/addQueue': reply });
    // Set only after opening, so the page begins without a place.
    place = known;
    await stage.tap('开始体检');
    expect(stage.text).toContain(shown);
  });

  it('gives up a place only when that is meant, and tells of no loss', async () => {
    const quitting = new Subject();
    const stage = await open(ExaminationA, { 'vtqQueue/quitQueue': quitting });
    await hear(stage, '01');
    // The dialog closes without a choice, which counts as a no, and nothing may be sent.
    answers.set(ModalConfirmComponent, undefined);
    await stage.tap('放弃本次体检');
    expect(stage.sent('vtqQueue/quitQueue')).toEqual([]);
    answers.set(ModalConfirmComponent, 1);
    await stage.tap('放弃本次体检');
    expect(stage.sent('vtqQueue/quitQueue')).toEqual([{ queueType: 1, userId: 507, orderNumber: 'A31' }]);
    // The queue has moved on before the answer is here.
    await hear(stage, '00');
    quitting.next({ code: 0 });
    quitting.complete();
    await stage.settle();
    expect(stage.told).toEqual(['放弃体检成功']);
    expect(stage.returnedTo).toEqual([home]);
  });

  it('goes by the latest answer', async () => {
    const late = new Subject();
    // Null answers the question on opening and `late` the one after the first news. Every later
    // question gets the current `place`.
    const questions: unknown[] = [null, late];
    const stage = await open(ExaminationA, {
      'vtqQueue/myQueueInfo': () => (questions.length ? questions.shift() : place),
    });
    // Not settled here: this question stays open while the next one is answered.
    news.next();
    await hear(stage, '02', { accessCode: '0815' });
    // An older state, '01', that arrives after the newer '02'. It must not overwrite it, so the
    // access code has to remain.
    late.next({ examQueueId: 31, orderNumber: 'A31', waitingNumber: 1, state: '01' });
    await stage.settle();
    expect(stage.text).toContain('0815');
  });

  it('hears of the turn while the queue moves faster than the line', async () => {
    // The questions in the order they were asked, each without an answer until the loop takes it
    // out.
    const waiting: Subject<unknown>[] = [];
    const stage = await open(ExaminationA, {
      'vtqQueue/myQueueInfo': () => {
        const answer = new Subject();
        waiting.push(answer);
        return answer;
      },
    });
    const called = { examQueueId: 31, orderNumber: 'A31', waitingNumber: 0, state: '02', accessCode: '0815' };
    news.next();
    await stage.settle();
    // In each round news comes before the oldest open question is answered. If news discarded
    // every answer still under way, the call would never be shown, so an answer counts even while
    // a newer question is open.
    for (let frame = 0; frame < 3; frame++) {
      news.next();
      await stage.settle();
      const answer = waiting.shift()!;
      answer.next(called);
      answer.complete();
      await stage.settle();
    }
    expect(stage.text).toContain('0815');
  });

  it('has no way into queue A without the authorisation, and offers another try', async () => {
    const answer = { code: 0, quarnelUserFlag: true, examUserId: 507 };
    // The refusal arrives inside a successful reply, as code -1. The second entry gets the next
    // reply, which grants access.
    const replies = [{ code: -1, msg: '暂不可用' }, answer];
    const stage = await open(ExaminationA, { 'vtqPhysicalExaminationUserInfo/authorize': () => replies.shift() });
    expect(stage.text).toContain('暂不可用');
    expect(stage.element.querySelector('.main-button')).toBeNull();
    // Without the authorisation there is no `examUserId` to listen under, so no news may be
    // subscribed to.
    expect(about).not.toHaveBeenCalled();
    await stage.enter();
    expect(stage.text).toMatch(/开始体检/);
  });

  it('shows nothing of an account that is no longer in use', async () => {
    const stage = await open(ExaminationB);
    await hear(stage, '02', { accessCode: '0815' });
    TestBed.inject(OwnAccount).leave(8);
    // The details of user 8 are put in place before the session announces its new owner, so
    // whoever reacts to the change already finds them.
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId: 8, name: '吴秀兰' });
    TestBed.inject(Session).changeOwner();
    // The other one is called as well, which is for the page that shows it.
    await hear(stage, '02', { examQueueId: 32 });
    // The page has not been entered again since the change, so the call heard under id 32 opens no
    // further notice.
    expect(notices()).toBe(1);
    place = null;
    await stage.enter();
    expect(stage.text).toContain('当前账户：吴秀兰');
    expect(stage.text).not.toContain('0815');
    // Queue B listens under the id of the account itself, 8, although the prepared authorisation
    // names 507.
    expect(about).toHaveBeenLastCalledWith(ExaminationB, 8);
  });
});
