/*
 * Tests one page in its two uses: with a memberList it manages the doctors of a team, with a
 * roomInfo it loads and invites the doctors of a consultation. Each use has its own helper that
 * sets the stage, editing and roomPage, with dialogs and action sheets answered at once. The tests
 * then compare the requests sent, the messages told and the lists that the page holds afterwards,
 * above all when the server refuses or is slow.
 */
import { RequestFailure } from '@core/http/server-reply';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { NEVER, Subject, throwError } from 'rxjs';
import { MdtMemberListPage } from './mdt-member-list.page';

describe('the doctors of a team', () => {
  const transfer = 'mdtGroupDoctor/transferRoleType';

  // Opens a team as its leader, picks the given edit from the action sheet and ticks the named
  // doctors in the order given. The memberList returned is the very array passed to the page, so a
  // test can see what was written into its doctors.
  async function editing(edit: number, ticked: string[], answer: unknown = { success: true }) {
    // Makes 医生1 the leader, 医生2 a member and 医生3 a secretary.
    const memberList = ['2', '0', '1'].map((userRoleType, index) => ({
      userId: index + 1,
      userName: `医生${index + 1}`,
      userRoleType,
      mdtGroupId: 7,
      state: '2',
    }));
    const stage = setStage(MdtMemberListPage, {
      params: { memberList, userLoginRoleType: '2' },
      replies: { [transfer]: answer, 'mdtGroupDoctor/deleteGroupDoctor': {} },
      providers: [{ provide: ActionSheetUtils, useValue: { choose: async () => edit } }],
    });
    await stage.tap('编辑');
    const boxes = [...stage.element.querySelectorAll('ion-checkbox')];
    // The leader cannot be ticked, as none of the edits may be turned on the leader.
    expect(boxes.map(({ disabled }) => disabled)).toEqual([true, false, false]);
    for (const name of ticked) {
      // The label may be set as an attribute or only as a property of the element, so both are
      // tried.
      const box = boxes.find((item) => item.getAttribute('aria-label') === name || item.ariaLabel === name)!;
      // The state and the event are both supplied by hand, in the order in which a real tap would
      // bring them about.
      box.checked = true;
      box.dispatchEvent(new CustomEvent('ionChange', { detail: { checked: true } }));
    }
    await stage.settle();
    return { stage, memberList };
  }

  // Secretaries are sent in the order of the list, not of the ticks: 医生3 and then 医生2 gives [2,
  // 3]. An empty choice is valid there and is sent as []. A team has one leader, so the second
  // tick replaces the first and only 3 is sent.
  it.each<[what: string, edit: number, ticked: string[], button: string, sent: object]>([
    ['secretaries', 1, ['医生3', '医生2'], '设为秘书', { doctorIdList: [2, 3], type: 1, mdtGroupId: 7 }],
    ['nobody a secretary', 1, [], '设为秘书', { doctorIdList: [], type: 1, mdtGroupId: 7 }],
    [
      'one leader, the last one ticked',
      2,
      ['医生2', '医生3'],
      '转让组长',
      { doctorIdList: [3], type: 2, mdtGroupId: 7 },
    ],
  ])('the leader makes %s', async (_what, edit, ticked, button, sent) => {
    const { stage } = await editing(edit, ticked);
    await stage.tap(button);
    expect(stage.sent(transfer)).toEqual([sent]);
    expect(stage.closedWith).toHaveLength(1);
  });

  // Unlike the choice of secretaries, these two edits need somebody: with no tick the user is told
  // so and no request is made.
  it.each([
    [2, '转让组长', '请选择需要转让的成员'],
    [3, '删除组员', '请选择成员'],
  ])('edit %s asks for a doctor first', async (edit, button, told) => {
    const { stage } = await editing(edit, []);
    await stage.tap(button);
    expect([stage.told, stage.requests]).toEqual([[told], []]);
  });

  it('keeps the ticks when the server refuses, and drops them when the leader stops', async () => {
    const { stage, memberList } = await editing(2, ['医生2'], { success: false });
    await stage.tap('转让组长');
    // A refusal leaves the page open and the choice in place, so the leader can try again;
    // doctorIds holds it as text.
    expect([stage.told, stage.closedWith, stage.page.doctorIds]).toEqual([['设置失败'], [], '2']);
    await stage.tap('取消');
    // Stopping must also clear the ticks on the doctors themselves. The test with in is there
    // because a doctor who was never ticked may lack the property.
    expect([stage.page.doctorIds, memberList.some((doctor) => 'checked' in doctor && doctor.checked)]).toEqual([
      '',
      false,
    ]);
  });
});

describe('the doctors of a consultation', () => {
  const detail = 'mdtPatientDoctor/findPatientInfoDetail';
  const invite = 'mdtPatientDoctor/inviteDoctorWhenCreatePatient';
  // The four in state '2' have joined. 高远, in state '3', is listed with them without counting as
  // joined, and 马骏, in state '4', stands in noJoinedList as not asked yet.
  const doctorsThere = [
    { userId: 1, userName: '林若溪', userRoleType: '2', state: '2' },
    { userId: 2, userName: '陈思远', userRoleType: '0', state: '2' },
    { userId: 3, userName: '叶知秋', userRoleType: '1', state: '2' },
    { userId: 4, userName: '苏婉清', userRoleType: '1', state: '2', isTempSecretary: true },
    { userId: 5, userName: '马骏', userRoleType: '0', state: '4' },
    { userId: 8, userName: '高远', userRoleType: '0', state: '3' },
  ];

  // Sets up a consultation in which the user's role in the team is 0, so the rights must come from
  // roomInfo. Each reply gets copies of the doctors, because the page may write into them and the
  // next test would see it. Every dialog is answered with '1'.
  const roomPage = (roomInfo: object, replies: object = {}, answers = {}) =>
    setStage(MdtMemberListPage, {
      answers,
      params: { userLoginRoleType: 0, roomInfo: { patientInfoId: 9, ...roomInfo } },
      replies: {
        [detail]: { detail: { patientDoctorList: doctorsThere.map((doctor) => ({ ...doctor })) } },
        ...replies,
      },
      providers: [{ provide: ModalUtils, useValue: { openDialog: async () => '1' } }],
    });

  // The leader can invite in states 3 and 4, but not in 5 or 10. Whoever created the consultation
  // can do so in state 10 without being the leader, but not in state 3.
  it.each([
    [{ doctorRoleType: '2', patientInfoState: '3' }, true],
    [{ doctorRoleType: '2', patientInfoState: 4 }, true],
    [{ doctorRoleType: '2', patientInfoState: '5' }, false],
    [{ doctorRoleType: '0', patientInfoState: '10', isMeCreate: true }, true],
    [{ doctorRoleType: '0', patientInfoState: '3', isMeCreate: true }, false],
    [{ doctorRoleType: '2', patientInfoState: '10' }, false],
  ])('with %o further ones can be invited: %s', async (roomInfo, allowed) => {
    const stage = roomPage(roomInfo);
    await stage.settle();
    // Splitting the text at a phrase gives one piece more than there are occurrences, hence the
    // subtraction.
    const offered = ['继续邀请', '马骏', '设为临时秘书', '取消临时秘书'].map(
      (text) => stage.text.split(text).length - 1,
    );
    // The heading over those not asked yet says it, too.
    expect(offered).toEqual(allowed ? [2, 1, 1, 1] : [0, 0, 0, 0]);
    expect(stage.text).not.toContain('编辑');
  });

  it('invites those who were chosen on the search, and says so only when the server has done it', async () => {
    const chosen = [6, 7].map((userId) => ({ userId, userName: '温如玉', inviteType: 1, checked: true }));
    // The first invitation is refused and the second succeeds, in the order in which they are
    // sent.
    const answers = [{ success: false }, { success: true }];
    const stage = roomPage(
      { doctorRoleType: '2', patientInfoState: '3' },
      { [invite]: () => answers.shift() },
      { 'multi-disciplinary-team/mdt-invite-launch': chosen },
    );
    await stage.settle();
    await stage.tap('继续邀请');
    // Only those who have joined are passed on; 5 and 8 are left out, so the search does not take
    // them for members.
    expect(stage.opened).toEqual([['multi-disciplinary-team/mdt-invite-launch', { joinedMember: [1, 2, 3, 4] }]]);
    const doctorList = chosen.map((doctor) => ({ ...doctor, roleType: '1' }));
    // The doctors are sent as the search returned them, with a roleType added; here it is '1',
    // like their inviteType.
    expect(stage.sent(invite)).toEqual([{ patientInfoId: 9, doctorList }]);
    // After the refusal the doctors are not loaded again: the one request is that of the opening.
    expect([stage.told, stage.sent(detail).length]).toEqual([['邀请失败'], 1]);

    // Uses up the second answer. Only now is the success told and the list loaded anew, which
    // makes two requests.
    await stage.page.invite([stage.page.noJoinedList[0]]);
    expect([stage.told.at(-1), stage.sent(detail).length]).toEqual(['邀请成功', 2]);
  });

  it('invites nobody twice, and the next doctor at once', async () => {
    // The ids are the positions 0 and 1, so that each can also pick its doctor's Subject from
    // answers.
    const notAsked = ['马骏', '高远'].map((userName, userId) => ({ userId, userName, userRoleType: '0', state: '4' }));
    const details = [{ detail: { patientDoctorList: notAsked } }];
    const answers = [new Subject<object>(), new Subject<object>()];
    const stage = roomPage(
      { doctorRoleType: '2', patientInfoState: '3' },
      {
        // Only the first load is answered. Any later one hangs, so a doctor who vanishes from the
        // list was taken out by the page itself and not by a new reply.
        [detail]: () => details.shift() ?? NEVER,
        [invite]: ({ doctorList }: { doctorList: { userId: number }[] }) => answers[doctorList[0].userId],
      },
    );
    await stage.settle();
    const buttons = [...stage.element.querySelectorAll<HTMLElement>('mdt-doctor-row ion-button')];
    // Taps each button twice while no answer is there. The second tap on a doctor must send
    // nothing, yet the open request for 马骏 must not hold up the one for 高远.
    for (const button of [...buttons, ...buttons]) button.click();
    expect(stage.sent(invite)).toHaveLength(2);
    answers[0].next({ success: true });
    await stage.settle();
    // Only the first request has been answered, so 高远 is still among those not invited.
    expect(stage.page.noJoinedList.map(({ userName }) => userName)).toEqual(['高远']);
  });

  it('keeps its doctors when they cannot be loaded again', async () => {
    // The first load brings the doctors; the one after the change comes back without a detail.
    const answers = [{ detail: { patientDoctorList: doctorsThere } }, {}, throwError(() => new RequestFailure())];
    const stage = roomPage(
      { doctorRoleType: '2', patientInfoState: '3' },
      { [detail]: () => answers.shift(), 'mdtPatientDoctor/transferTempSecretary': { success: true } },
    );
    await stage.settle();
    await stage.page.setting_temp_secretary(stage.page.memberList[1]);
    // The second doctor in the list is 陈思远, whose id 2 is sent as text.
    expect(stage.sent('mdtPatientDoctor/transferTempSecretary')).toEqual([{ patientInfoId: 9, doctorUserIdList: '2' }]);
    // The change itself succeeded and is told first; the missing list is told after it, and the
    // five doctors shown before remain.
    expect(stage.told).toEqual(['设置成功', '找不到成员列表']);
    expect(stage.page.memberList).toHaveLength(5);
  });
});
