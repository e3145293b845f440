/*
 * Checks the member list on a stage with prepared replies: who may look after patients, what stays
 * on screen when a reply has no data, and how paging goes on past such a reply. Entering the page
 * asks for doctors and patients alike, so the reply functions choose by the `roleType` they are
 * asked for.
 */
import { setStage } from '@core/testing/stage';
import { SocialMemberListPage } from './social-member-list.page';

// After the name come `concerns`, `authentication`, the viewer's role and the expected right. The
// '1' in text must fail, because the page compares `concerns` strictly with the number 1.
it.each([
  ['a verified doctor who follows the circle', 1, 1, 'doctor', true],
  ['a verified assistant who follows it', 1, 2, 'assistant', true],
  ['a doctor who does not follow it', 0, 1, 'doctor', false],
  ['a doctor of whom that is said in text', '1', 1, 'doctor', false],
  ['a doctor whose verification is under way', 1, 3, 'doctor', false],
  ['a patient', 1, 1, 'patient', false],
])('%s: %o %o %s, looks after its patients: %s', async (_who, concerns, authentication, roleType, looksAfter) => {
  const patients = [{ userId: 7, name: '秦川', tagList: [{ tagName: '甲' }] }];
  const stage = setStage(SocialMemberListPage, {
    params: { circleId: 61, concerns },
    user: { userId: 1, authentication, roleType: roleType as never },
    replies: {
      'socialCircleUser/socialCircleUserList': ({ roleType: asked }: { roleType: string }) =>
        asked === 'patient' ? patients : [],
    },
  });
  await stage.enter();
  // Doctors show first; the patients were already fetched on entering, so switching needs no
  // further request.
  stage.page.roleType = 'patient';
  expect(stage.text).toContain('秦川');
  for (const part of ['#甲#,', '设置标签', '邀请']) expect(stage.text.includes(part)).toBe(looksAfter);
  expect(!!stage.element.querySelector('[aria-label=删除]')).toBe(looksAfter);
});

it('keeps its rows when a reply brings no data, and says that there are none when there were none', async () => {
  // One answer for each entry, taken in turn by the doctors' request: nothing, one member,
  // nothing. The third entry must still show the member from the second.
  const answers = [null, [{ userId: 7, name: '林若溪' }], null];
  const members = ({ roleType }: { roleType: string }) => (roleType === 'doctor' ? answers.shift() : []);
  const stage = setStage(SocialMemberListPage, {
    params: { circleId: 61 },
    replies: { 'socialCircleUser/socialCircleUserList': members },
  });
  for (const shown of ['当前没有数据', '林若溪', '林若溪']) {
    await stage.enter();
    expect(stage.text).toContain(shown);
  }
});

it('goes on to the next page after one that brought no data', async () => {
  const members = ({ roleType, pageNum }: { roleType: string; pageNum: number }) =>
    roleType === 'patient' && pageNum !== 2
      ? Array.from({ length: 10 }, (_, index) => ({ userId: pageNum * 10 + index, name: '患者' }))
      : null;
  // Pages 1 and 3 bring ten patients each, with ids 10 to 19 and 30 to 39, and page 2 brings null:
  // 20 rows after three requests.
  const replies = { 'socialCircleUser/socialCircleUserList': members };
  const stage = setStage(SocialMemberListPage, { params: { circleId: 61 }, replies });
  await stage.enter();
  await stage.page.patients.more();
  await stage.page.patients.more();
  expect(stage.page.patients.rows).toHaveLength(20);
});
