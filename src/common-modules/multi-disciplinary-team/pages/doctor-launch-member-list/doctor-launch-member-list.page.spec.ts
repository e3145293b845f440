/*
 * Plays the end of a launch with replies that the test gives one at a time, in an order of its
 * own. This shows what is sent after what, how the final message is put together, and where the
 * user ends up. The cases cover success, refusals, failures with a second try, and leaving in the
 * middle. `launch` has already tapped the final button when it returns, so a test begins with the
 * creation waiting for its answer.
 */
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import type { MDTLaunchSubmitData, MdtLaunchDoctor } from '../../mdt-launch';
import { DoctorLaunchMemberListPage } from './doctor-launch-member-list.page';

describe('launching a consultation', () => {
  const creation = 'mdtPatientInfo/createMdtPatientInfoByDoctor';
  const secretaries = 'mdtPatientDoctor/transferTempSecretary';
  const invitation = 'mdtPatientDoctor/inviteDoctorWhenCreatePatient';
  // Not ticked, and so left out unless a test ticks everybody.
  const leader: MdtLaunchDoctor = { userId: 1, userName: '林若溪', roleType: '2' };
  const member: MdtLaunchDoctor = { userId: 2, userName: '陈思远', roleType: '0', checked: true };
  const secretary: MdtLaunchDoctor = { userId: 3, roleType: '0', checked: true, isTempSecretary: true };
  // The `inviteType` marks a doctor from outside, who is sent in a shorter form.
  const guest: MdtLaunchDoctor = { userId: 4, userName: '高远', roleType: '1', inviteType: 1, checked: true };
  // Marked as a temporary secretary but not ticked, so he must appear in no request.
  const away: MdtLaunchDoctor = { userId: 5, roleType: '0', isTempSecretary: true };

  /** Every request waits for its answer, by path; a failure is one that the network has swallowed. */
  async function launch(list: MdtLaunchDoctor[] = [leader, member, secretary, guest, away]) {
    vi.spyOn(console, 'warn').mockReturnValue();
    // Starts with type '1' so that a test can see the page change it to '0'.
    const submitData: MDTLaunchSubmitData = { type: '1', groupId: 801, userId: 1004, chiefComplaint: '头晕' };
    const waiting: Record<string, Subject<object>> = {};
    // Each request gets a new `Subject`, so a second try waits for an answer of its own. `waiting`
    // keeps the latest one for a path.
    const hold = (path: string) => () => (waiting[path] = new Subject());
    const replies = {
      'mdtGroup/getMemberList': { list },
      ...Object.fromEntries([creation, secretaries, invitation].map((path) => [path, hold(path)])),
    };
    const stage = setStage(DoctorLaunchMemberListPage, { params: { submitData }, replies });
    // The members have to be loaded before the tap, or nobody would be chosen.
    await stage.settle();
    await stage.tap('完成');
    const answer = async (path: string, data: object | 'failure') => {
      if (data === 'failure') waiting[path].error(new RequestFailure());
      else waiting[path].next(data);
      // One turn of the event loop lets the chained promises of the launch run on before the page
      // settles.
      await new Promise((resolve) => setTimeout(resolve));
      await stage.settle();
    };
    return { stage, answer, submitData };
  }

  const home = ['multi-disciplinary-team/mdt-home'];

  it('names secretaries and others apart, and tells of them in the order of the replies', async () => {
    const { stage, answer, submitData } = await launch();
    expect(stage.sent(creation)).toEqual([submitData]);
    expect(submitData.type).toBe('0');
    await answer(creation, { success: true, patientInfoId: 77 });
    // Doctor 5 is missing here because he is not ticked.
    expect(stage.sent(secretaries)).toEqual([{ patientInfoId: 77, doctorUserIdList: '3' }]);
    // The member goes as he is, while the guest is cut down to three fields, without `userName`
    // and `checked`.
    const doctorList = [member, { roleType: '1', inviteType: 1, userId: 4 }];
    expect(stage.sent(invitation)).toEqual([{ patientInfoId: 77, doctorList }]);

    await answer(invitation, { success: true });
    // The launch waits for both requests, so a single reply brings no message yet.
    expect(stage.told).toEqual([]);
    await answer(secretaries, { success: true });
    // Each part is added when its reply arrives, and the invitation was answered first.
    expect(stage.told).toEqual(['发起成功，邀请 成员/秘书 成功，临时秘书设置成功']);
    expect(stage.returnedTo).toEqual(home);
  });

  // `sent` counts the invitations. A refused creation stops before them; a refused secretary comes
  // too late to stop them, since both requests leave together.
  it.each([
    { refuses: creation, msg: undefined, told: '发起失败', sent: 0 },
    { refuses: creation, msg: '该团队已解散', told: '该团队已解散', sent: 0 },
    { refuses: secretaries, msg: '人数已满', told: '发起成功，临时秘书设置失败：人数已满', sent: 1 },
  ])('ends with the first refusal: $told', async ({ refuses, msg, told, sent }) => {
    const { stage, answer } = await launch();
    // The secretaries are asked only after the consultation has an id.
    if (refuses !== creation) await answer(creation, { success: true, patientInfoId: 77 });
    await answer(refuses, { success: false, msg });
    expect([stage.told, stage.returnedTo, stage.sent(invitation).length]).toEqual([[told], home, sent]);
  });

  it('stays after a failure, and goes on from there with the next try', async () => {
    const { stage, answer } = await launch();
    await answer(creation, 'failure');
    // A failure, unlike a refusal, keeps the user on the page.
    expect([stage.told, stage.returnedTo]).toEqual([['服务器出错啦~~'], []]);

    await stage.tap('完成');
    await answer(creation, { success: true, patientInfoId: 77 });
    await answer(secretaries, { success: true });
    // The secretaries are settled by now, and only the invitation remains for the next try.
    await answer(invitation, 'failure');
    expect(stage.told.at(-1)).toContain('会诊已发起');
    expect(stage.returnedTo).toEqual([]);

    await stage.tap('完成');
    await answer(invitation, { success: true });
    // The creation failed once and was repeated, as was the invitation. The secretaries were
    // answered the first time and are not asked again.
    expect([creation, secretaries, invitation].map((path) => stage.sent(path).length)).toEqual([2, 1, 2]);
    expect(stage.told.at(-1)).toBe('发起成功，临时秘书设置成功，邀请 成员/秘书 成功');
    expect(stage.returnedTo).toEqual(home);
  });

  it('leads out of the launch once the consultation may stand, since the steps before would launch a second one', async () => {
    const { stage, answer } = await launch();
    // Goes back as the app's navigation does, and gives the number of plain closings together with
    // the returns to the home page.
    const goBack = async () => {
      TestBed.inject(AppNavController).goBack();
      await stage.settle();
      return [stage.closedWith.length, stage.returnedTo];
    };
    // While the answer is on its way.
    expect(await goBack()).toEqual([0, home]);
    await answer(creation, 'failure');
    // This failure leaves no warning behind, so the page simply closes: one closing, and still the
    // single return from before.
    expect(await goBack()).toEqual([1, home]);
    await stage.tap('完成');
    await answer(creation, { success: true, patientInfoId: 77 });
    await answer(invitation, 'failure');
    // The consultation has its id 77 now, so going back leads home a second time and adds no
    // closing.
    expect(await goBack()).toEqual([1, [...home, ...home]]);
  });

  it('takes the leader along only when everybody is ticked', async () => {
    const { stage, answer } = await launch([leader]);
    // The leader is on the list but not ticked, so nothing is sent.
    expect([stage.told, stage.sent(creation)]).toEqual([['您还未选择成员哦~'], []]);
    await stage.tap('全选');
    await stage.tap('完成');
    await answer(creation, { success: true, patientInfoId: 77 });
    // Ticking everybody includes the leader, who goes out whole, with the tick added.
    expect(stage.sent(invitation)).toEqual([{ patientInfoId: 77, doctorList: [{ ...leader, checked: true }] }]);
  });
});
