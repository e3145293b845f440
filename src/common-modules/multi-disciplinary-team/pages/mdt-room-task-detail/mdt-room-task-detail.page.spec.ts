/*
 * Opens the consultation page on a scripted server, taps its buttons, and checks what is sent,
 * what the user is told and how often the details are loaded. It covers answers that are accepted,
 * refused or lost, the dialogue for a reason, and the reload once the consultation is due. The
 * number of detail requests matters throughout: the first comes from entering the page, and any
 * further one from a reload.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { setStage } from '@core/testing/stage';
import type { AlertButton, AlertOptions } from '@ionic/angular';
import { throwError } from 'rxjs';
import { MdtRoomTaskDetailPage } from './mdt-room-task-detail.page';

const detailPath = 'mdtPatientDoctor/findPatientInfoDetail';
const answerPath = 'mdtPatientDoctor/joinPatientGroupOrNot';
const approvalPath = 'mdtPatientDoctor/agreePatientInfoOrNot';

describe("a doctor's next step in a consultation", () => {
  // A member who has not answered yet, which puts the button 同意 on the page. The record below is a
  // leader's, whose approval is still due.
  const invited = { patientInfoId: 9, doctorRoleType: '0', isJoined: '1', patientInfoState: '3' };
  const awaitsLeader = { patientInfoId: 9, doctorRoleType: '2', patientInfoState: '10' };

  /** `reasons`: what the user types in turn when asked why. Each is confirmed; the question stays after an empty one. */
  async function enter(detail: object, replies: object = {}, reasons: string[] = []) {
    // Stands in for the alert: it presses the last button once for each reason. A handler that
    // returns false keeps an Ionic alert open, and that must happen for the empty reasons and no
    // others.
    const showAlert = async ({ buttons }: AlertOptions) => {
      const confirm = buttons!.at(-1) as AlertButton;
      const stays = reasons.map((refuseReason) => confirm.handler!({ refuseReason }) === false);
      expect(stays).toEqual(reasons.map((reason) => !reason));
    };
    const stage = setStage(MdtRoomTaskDetailPage, {
      params: { patientInfoId: 9 },
      replies: { [detailPath]: { detail }, [answerPath]: { code: 0 }, [approvalPath]: { success: true }, ...replies },
      providers: [{ provide: AlertUtils, useValue: { showAlert } }],
    });
    await stage.enter();
    return stage;
  }

  it.each<[string, object, string, string, object, string[]]>([
    ['takes part', invited, '同意', answerPath, { patientInfoId: 9, type: 1 }, []],
    ['lets a member launch', awaitsLeader, '同意组员发起', approvalPath, { patientInfoId: 9, type: 1 }, ['已同意']],
    ['lets no member launch', awaitsLeader, '拒绝', approvalPath, { patientInfoId: 9, type: 2 }, ['已拒绝']],
  ])('%s, and the page follows', async (_title, detail, button, path, sent, told) => {
    const stage = await enter(detail);
    await stage.tap(button);
    expect([stage.sent(path), stage.told]).toEqual([[sent], told]);
    // One load on entering and one after the accepted answer.
    expect(stage.sent(detailPath)).toHaveLength(2);
  });

  it('shows whether an answer counts of which no word has come back', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The second load says that the doctor has joined, although the reply to his answer was lost,
    // so the button to agree must be gone.
    const details = [{ detail: invited }, { detail: { ...invited, isJoined: '2' } }];
    const lost = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    const stage = await enter({}, { [detailPath]: () => details.shift(), [answerPath]: lost });
    await stage.tap('同意');
    expect(stage.text).not.toContain('同意');
  });

  it('refuses with a reason, of which blanks are one', async () => {
    // The empty reason only brings up the message. The single space that follows is sent as it is,
    // untrimmed.
    const stage = await enter(invited, {}, ['', ' ']);
    await stage.tap('拒绝');
    expect(stage.told).toEqual(['请填写拒绝理由']);
    expect(stage.sent(answerPath)).toEqual([{ patientInfoId: 9, type: 2, refuseReason: ' ' }]);
  });

  it.each([
    [{ [answerPath]: { code: 7, msg: '该邀请已失效' } }, invited, '同意', '该邀请已失效'],
    [{ [approvalPath]: { success: false } }, awaitsLeader, '同意组员发起', '同意失败'],
    [{ [approvalPath]: { success: false } }, awaitsLeader, '拒绝', '拒绝失败'],
  ])('stays as it is when the server refuses', async (replies, detail, button, told) => {
    const stage = await enter(detail, replies);
    await stage.tap(button);
    // Still the one load from entering: a refusal by the server does not reload the page.
    expect([stage.told, stage.sent(detailPath).length]).toEqual([[told], 1]);
  });

  it('goes on when the time has come, also where the clock of the server is late', async () => {
    // RxJS timers run on setInterval, so these fakes drive both the waits and the clock, while
    // setTimeout stays real.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
    try {
      const joined = { ...invited, isJoined: '2', consultationDate: Date.now() + 1000 };
      // One state for each load: on entering, at the first reload, where the server still lags
      // behind, and at the second.
      const states = ['3', '3', '4'];
      const stage = await enter(
        {},
        { [detailPath]: () => ({ detail: { ...joined, patientInfoState: states.shift() } }) },
      );
      const textAfter = async (milliseconds: number) => {
        await vi.advanceTimersByTimeAsync(milliseconds);
        stage.fixture.detectChanges();
        return stage.text;
      };
      // At 900 ms the consultation is not due. By 1900 ms it is, but the first reload still brings
      // '3'. The next 5000 ms cover the wait before the second reload, which brings '4' and with
      // it the next step.
      expect(await textAfter(900)).not.toContain('下一步');
      expect(await textAfter(1000)).not.toContain('下一步');
      expect(await textAfter(5000)).toContain('下一步');
    } finally {
      // Restored even after a failed expectation, so that later tests do not inherit a stopped
      // clock.
      vi.useRealTimers();
    }
  });
});
