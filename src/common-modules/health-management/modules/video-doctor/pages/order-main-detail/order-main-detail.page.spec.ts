/*
 * Plays the consultation page for a patient in the queue and for a doctor at the door of the room.
 * Most cases go through patientAt, which brings a patient past the questionnaire; startVideo then
 * sets the queue going, and the replies and the dialog's answer decide how it ends. The checks
 * look at the requests sent, the messages told and the text on the page.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { OrderMainDetailPage } from './order-main-detail.page';

const questionnaire = 'health-management/video-doctor/video-questionnaire';
const orders = 'hmPhoneVideoOrderMain';
const lines = 'hmPhoneVideoLine';

/**
 * openDialog takes the place of the queue's dialog: what it resolves to is what the patient
 * decided.
 */
const overlays = (openDialog?: () => Promise<unknown>) => [
  { provide: ModalUtils, useValue: { openDialog } },
  { provide: PopoverUtils, useValue: {} },
];

describe('OrderMainDetailPage', () => {
  // The empty string is falsy, so the page takes it that no video was held and does not fetch the
  // order afterwards.
  const launchMiniProgram = vi.fn(async (_program: { path: string }) => '');
  beforeEach(() => {
    launchMiniProgram.mockClear();
    window.phoneBridge = { wechat: { launchMiniProgram } } as never;
  });
  afterEach(() => void delete window.phoneBridge);

  /** A patient who has just submitted the questionnaire, and closes the queue's dialog as told. */
  async function patientAt(replies: Record<string, unknown>, openDialog: () => Promise<unknown>) {
    const order = { data: { id: 7, state: 'WAITING' } };
    const stage = setStage(OrderMainDetailPage, {
      user: { userId: 1 },
      replies: { [`${orders}/saveOrGetPVOrderMain`]: order, [`${orders}/getPVOrderMainDetail`]: order, ...replies },
      answers: { [questionnaire]: true },
      providers: overlays(openDialog),
    });
    await stage.enter();
    // The answer true makes the page remember order 7 as answered; without that no video is
    // offered to a patient.
    await stage.page.openQuestionnaire();
    return stage;
  }

  const refusal = throwError(() => new RequestFailure({ httpCode: 500, msg: '当前没有医生在线' }));
  // The cause is what sets silence apart from a refusal: hasAnswered takes a failure that has one
  // for no answer.
  const silence = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
  const place = { data: { id: 5, lineCount: 2 } };

  // Each row gives the replies for the place and for its cancellation, then the number of cancel
  // requests, the messages and whether the hint about the queue stays. A cancellation that fails
  // leaves the stored order in place, so the hint stays. A refused place means there is nothing to
  // cancel: no request goes out, and the stored order is cleared.
  it.each([
    ['the cancellation is refused', place, refusal, 1, [], true],
    ['the cancellation is not answered', place, silence, 1, ['取消排队没有收到答复，请检查网络'], true],
    ['there was no place', refusal, {}, 0, ['取消成功'], false],
  ])('lets the patient out of the queue where %s', async (_case, line, cancelled, cancels, told, isMaybeQueued) => {
    // The dialog closes with false at once, as when the patient gives up.
    const openDialog = vi.fn(async () => false);
    const replies = { [`${lines}/saveOrUpdateLineDetail`]: line, [`${lines}/cancelPhoneVideoLine`]: cancelled };
    const stage = await patientAt(replies, openDialog);
    // The page comes to no rest while it polls.
    stage.page.startVideo();
    const outcome = () => [stage.sent(`${lines}/cancelPhoneVideoLine`).length, stage.told];
    await vi.waitFor(() => expect(outcome()).toEqual([cancels, told]), { timeout: 3000 });
    expect([openDialog.mock.calls.length, stage.page.queue.isOpen]).toEqual([1, false]);
    expect(stage.text.includes('您可能还在排队')).toBe(isMaybeQueued);
    expect(stage.text).toContain('立即视频');
  });

  it('gives up the place of whoever leaves before the first answer', async () => {
    // The first request is never answered, so the queue has no line when the patient leaves. The
    // page then asks a second time, gets place 5 and cancels that one.
    const answers = [new Subject(), { data: { id: 5, lineCount: 2 } }];
    const stage = await patientAt({ [`${lines}/saveOrUpdateLineDetail`]: () => answers.shift() }, async () => false);
    stage.page.startVideo();
    const cancelled = () => expect(stage.sent(`${lines}/cancelPhoneVideoLine`)).toEqual([{ lineId: 5 }]);
    await vi.waitFor(cancelled, { timeout: 3000 });
    expect(stage.page.queue.isOpen).toBe(false);
  });

  it('ends the wait for a consultation that is over', async () => {
    // The first detail reply says WAITING, and each later one SUMMARY. The refused place makes the
    // page fetch the order again, and that ends the queue.
    const states = ['WAITING'];
    const stage = await patientAt(
      {
        [`${orders}/getPVOrderMainDetail`]: () => ({ data: { id: 7, state: states.pop() ?? 'SUMMARY' } }),
        [`${lines}/saveOrUpdateLineDetail`]: throwError(() => new RequestFailure({ httpCode: 500, msg: '已结束' })),
      },
      () => new Promise(() => undefined),
    );
    stage.page.startVideo();
    await vi.waitFor(() => expect(stage.text).toContain('稍后医生会给出会诊建议'));
    expect(stage.page.queue.isOpen).toBe(false);
  });

  it('asks for a new questionnaire when the next consultation has begun meanwhile', async () => {
    // The first entry finds order 7, whose questionnaire is then submitted. The second finds order
    // 8, for which that answer does not count.
    const ids = [7, 8];
    const next = () => ({ data: { id: ids.shift() ?? 8, state: 'WAITING' } });
    const stage = await patientAt({ [`${orders}/getPVOrderMainDetail`]: next }, vi.fn());
    expect(stage.text).toContain('已填写');
    await stage.enter();
    expect(stage.text).not.toMatch('已填写|立即视频');
  });

  it.each([
    ['8', ['pages/webrtc-room/room/room?roomId=8&userId=2']],
    [null, []],
  ])('leads a doctor into no room without a number: %s', async (roomNo, paths) => {
    const stage = setStage(OrderMainDetailPage, {
      params: { roleType: UserRoleType.Doctor, orderMainId: 7 },
      user: { userId: 2 },
      replies: { [`${orders}/getPVOrderMainDetail`]: { data: { id: 7, state: 'WAITING', roomNo } } },
      providers: overlays(),
    });
    await stage.enter();
    // A doctor is offered the video without a questionnaire, so the button is there even when
    // roomNo is null.
    await stage.tap('立即视频');
    expect(launchMiniProgram.mock.calls.map(([{ path }]) => path)).toEqual(paths);
  });
});
