/*
 * Plays the team form on a stage that supplies the doctor, the page parameters and the server's
 * replies by path. Afterwards it looks at the toasts, the recorded requests and the closing of the
 * page. The cases go from incomplete forms through founding a team to a change that is refused.
 */
import { type Scene, setStage } from '@core/testing/stage';
import { CreateTeamPage } from './create-team.page';

const path = 'mdtGroup/createMdtGroup';
const teamForm = (scene: Scene) => setStage(CreateTeamPage, scene);
const user = { departmentId: 12, departmentValue: '肾内科' };

it.each<[form: object, user: object, told: string]>([
  [{ name: ' ', price: 100 }, user, '请输入团队名称'],
  [{ name: '肾移植', price: 100 }, {}, '请选择团队科室'],
  [{ name: '肾移植', price: null }, user, '请输入团队费用'],
])('a team with %o of a doctor with %o is not complete', async (form, user, told) => {
  const stage = teamForm({ user });
  Object.assign(stage.page.submitData, form);
  await stage.page.submit();
  // The list of requests is empty, since the checks end `submit` before the server is asked.
  expect([stage.told, stage.requests]).toEqual([[told], []]);
});

it('founds a team that costs nothing, in the doctor’s own department', async () => {
  const stage = teamForm({ user, replies: { [path]: { code: 0 } } });
  Object.assign(stage.page.submitData, { name: '肾移植', price: 0 });
  await stage.page.submit();
  // The page checks the text '0' and not the number, so a free team passes. Department 12 comes
  // from the user.
  expect(stage.sent(path)).toEqual([{ name: '肾移植', price: 0, departmentId: 12, imgUrl: '', summary: '' }]);
  expect([stage.told, stage.closedWith]).toEqual([['创建成功'], [undefined]]);
});

it('sends the whole record of a changed team, and stays where the server refuses', async () => {
  const groupInfo = { id: 7, name: '肾移植', departmentId: 15, price: 800, online: 2, leaderName: '陈思远' };
  const stage = teamForm({
    params: { groupInfo },
    user,
    replies: { [path]: { code: -1, msg: '名称重复' } },
  });
  stage.page.submitData.name = '移植';
  await stage.page.submit();
  // The team's own department 15 wins over the doctor's 12, and `online` and `leaderName` go back
  // untouched.
  expect(stage.sent(path)).toEqual([{ ...groupInfo, name: '移植', groupId: 7, imgUrl: '', summary: '' }]);
  // The page edits a spread copy, so the caller's team keeps its old name although the form holds
  // the new one.
  expect([stage.told, stage.closedWith, groupInfo.name]).toEqual([['名称重复'], [], '肾移植']);
});
