/*
 * Opens the page of a team as different viewers and checks which actions each of them is offered.
 * It also covers the sections that have no doctors and a switch whose change the server does not
 * take. The helper team() builds the reply and teamPage() enters the page with it.
 */
import { RequestFailure } from '@core/http/server-reply';
import { type Scene, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { TeamDetailPage } from './team-detail.page';

const doctors = [
  { userId: 1, userName: '林若溪', userRoleType: '2' },
  { userId: 2, userName: '叶知秋', userRoleType: '1' },
  { userId: 3, userName: '陈思远', userRoleType: '0' },
];
const group = { id: 7, name: '糖尿病肾病', online: 1, price: 1234.5 };

/**
 * The group is copied for each reply. The page writes the new state into the object it holds, and
 * a shared one would carry that change into the next reply.
 */
const team = (viewer: object, groupDoctorInfo: object[] | null = doctors) => ({
  groupContentInfo: { ...group },
  groupDoctorInfo,
  userLoginProportion: 2.5,
  ...viewer,
});

/**
 * A scene adds to the usual parameters and replies, or replaces those with the same key.
 */
async function teamPage(reply: unknown, scene: Scene = {}) {
  const { params, replies, ...rest } = scene;
  const stage = setStage(TeamDetailPage, {
    params: { mdtGroupId: 7, ...params },
    replies: { 'mdtGroup/getMdtGroupInfo': reply, ...replies },
    ...rest,
  });
  await stage.enter();
  return stage;
}

/**
 * The filter below keeps this order, so the cases must list their offers in it too.
 */
const offers = ['编辑资料', '设置分成比例', '您的比例: 2.5', '邀请', '删除团队', '退出团队', '拒绝加入', '立即加入'];

// The last two kinds of invitation differ by type: the number 0 is the same as no invitation,
// while the text '0' from a link offers to join.
it.each<[viewer: string, reply: object, params: object, offered: string[]]>([
  ['the leader', { userLoginRoleType: '2' }, {}, ['编辑资料', '设置分成比例', '邀请', '删除团队']],
  ['a secretary', { userLoginRoleType: '1', userLoginState: '2' }, {}, ['您的比例: 2.5', '退出团队']],
  ['a member', { userLoginRoleType: 0 }, {}, ['您的比例: 2.5', '退出团队']],
  ['a doctor outside', { userLoginRoleType: '3' }, { inviteType: 0 }, []],
  [
    'one who was invited',
    { userLoginRoleType: '0', userLoginState: '1' },
    {},
    ['您的比例: 2.5', '拒绝加入', '立即加入'],
  ],
  ['one who comes by a link', { userLoginRoleType: '3' }, { inviteType: '0' }, ['立即加入']],
])('%s finds what his role allows, and nothing else', async (_viewer, reply, params, offered) => {
  const { text } = await teamPage(team(reply), { params });
  expect(text).toContain('￥1,234.50');
  expect(offers.filter((offer) => text.includes(offer))).toEqual(offered);
});

it('shows sections without doctors to the leader alone', async () => {
  const onlyLeader = doctors.slice(0, 1);
  const { text } = await teamPage(team({ userLoginRoleType: '2' }, onlyLeader));
  expect(text).toMatch(/共1人\s*组长 林若溪 秘书 邀请 成员 邀请/);
});

it.each([
  ['refuses', { success: false, msg: '团队资料不完整' }, '团队资料不完整'],
  ['refuses without a reason', {}, '服务器出错啦~~'],
  ['fails', throwError(() => new RequestFailure()), '服务器出错啦~~'],
])('the switch shows the server’s state again when the server %s', async (_how, answer, told) => {
  // A function, so that the second load gets a fresh team that is still online.
  const stage = await teamPage(() => team({ userLoginRoleType: '2' }), {
    replies: { 'mdtGroup/changeEnableForMdtGroup': answer },
  });
  await stage.page.updateGroupState(2);
  expect(stage.sent('mdtGroup/changeEnableForMdtGroup')).toEqual([{ groupId: 7, type: 2 }]);
  expect([stage.told, stage.page.isOnline]).toEqual([[told], true]);
  // Once at entry, and once more after the change was not taken.
  expect(stage.sent('mdtGroup/getMdtGroupInfo')).toHaveLength(2);
});
