/*
 * Takes a team of doctors through its life: founding, inviting, sharing the fees, handing over the
 * lead and joining by a shared link. Pages stay stacked while others open above them, so the tests
 * keep a locator for a lower page and use it again after going back. The first test needs a second
 * doctor's page to accept the invitation; the other two start from team 802, which exists already.
 */
import { expect, expectOpened, joinByLink, openPage, setPhone, shownPage, test, watchRequests } from './app';

test('a doctor founds a team, invites a colleague who accepts, and sets how they share the fees', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  const colleague = await openBeside('cardiologist');
  await openPage(page, 'multi-disciplinary-team/team-list');
  const list = shownPage(page, 'team-list-page');
  await list.getByRole('button', { name: '创建多学科团队' }).click();
  const form = shownPage(page, 'create-team-page');
  await form.getByLabel('名称').fill('心肾共病');
  // One decimal goes in, and the team's page has to show the amount as ￥1,280.50, with a separator
  // and two decimals.
  await form.getByLabel('费用').fill('1280.5');
  // A second tap closes no choice that the first one has opened…
  await form.getByText('科室').dblclick({ delay: 100 });
  await page.getByRole('radio', { name: '内科' }).click();
  // The form below has a button of the same name, which is tapped two steps later, so the picker's
  // own is taken as the last one.
  await page.getByRole('button', { name: '完成' }).last().click();
  await expect(form.getByText('内科')).toBeVisible();
  await form.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('创建成功')).toBeVisible();

  await list.getByText('心肾共病').click();
  const team = shownPage(page, 'team-detail-page');
  await expect(team).toContainText('￥1,280.50');
  await team.getByRole('button', { name: '邀请成员' }).click();
  await shownPage(page, 'mdt-invite-member-page').getByText('邀请APP内医生').click();
  const search = shownPage(page, 'mdt-search-member.page');
  await search.getByRole('searchbox').fill('陈思远');
  // Waiting for a single hit keeps the tap below unambiguous: with more doctors listed there would
  // be several invite buttons, and the locator would fail.
  await expect(search.locator('ion-item')).toHaveCount(1);
  const invitations = watchRequests(page, 'g/mdtGroupDoctor/inviteDoctorForMdtByJpush');
  // …and sends nothing again, though the answer to the first is there.
  await search.getByRole('button', { name: '邀请' }).dblclick({ delay: 100 });
  await expect(page.getByText('邀请成功')).toBeVisible();

  await colleague.getByRole('button', { name: '林若溪医生邀请您加入心肾共病多学科会诊工作组' }).click();
  await colleague.getByRole('button', { name: '立即加入' }).click();
  await expect(colleague.getByText('加入成功')).toBeVisible();
  // Counted after the colleague has joined rather than right after the double tap, so that a late
  // second request would be seen too.
  expect(invitations).toHaveLength(1);

  // Two pages lie above the team, the choice of how to invite and the search, hence two steps
  // back. The member count then has to include the colleague without the team being opened anew.
  await page.evaluate(() => window.appNavCtrl!.backPages(2));
  await expect(team).toContainText('共2人');
  await team.getByRole('button', { name: '设置分成比例' }).click();
  const shares = shownPage(page, 'mdt-member-proportion.page');
  // 2.25 has two decimals and is refused, so nothing is saved and the page stays open for another
  // try.
  await shares.getByLabel('陈思远的分成比例').fill('2.25');
  await shares.getByRole('button', { name: '保存分成' }).click();
  await expect(page.getByText('比例值最多为小数点后一位')).toBeVisible();
  await shares.getByLabel('陈思远的分成比例').fill('2.2');
  // The button adds a tenth: 2.2 becomes 2.3, the share that the colleague reads on his own page
  // at the end.
  await shares.getByRole('button', { name: '增加' }).last().click();
  await shares.getByRole('button', { name: '保存分成' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(team).toBeVisible();

  await openPage(colleague, 'multi-disciplinary-team/team-list');
  // The colleague belongs to the team without leading it, so he finds it under the members' tab of
  // the list.
  await colleague.locator('ion-segment-button', { hasText: '成员' }).click();
  await colleague.getByText('心肾共病').click();
  await expect(shownPage(colleague, 'team-detail-page')).toContainText('您的比例: 2.3');
});

test('the leader hands his team over, and is a member from then on', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'multi-disciplinary-team/team-detail', { mdtGroupId: 802 });
  const team = shownPage(page, 'team-detail-page');
  await team.getByRole('button', { name: '团队人员' }).click();
  const members = shownPage(page, 'mdt-member-list-page');
  await members.getByRole('button', { name: '编辑' }).click();
  await page.getByRole('button', { name: '转让组长' }).click();
  await members.getByRole('checkbox', { name: '苏婉清' }).click();
  await members.getByRole('checkbox', { name: '陈思远' }).click();
  // Two members were ticked one after the other, yet one tick remains: the second choice replaces
  // the first, since a team is handed to a single doctor.
  await expect(members.getByRole('checkbox', { checked: true })).toHaveCount(1);
  await members.getByRole('button', { name: '转让组长' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('转让成功')).toBeVisible();
  // The button for leaving is awaited first. A check for something hidden passes on a page that
  // has not caught up as well, so it would prove little on its own.
  await expect(team.getByRole('button', { name: '退出团队' })).toBeVisible();
  await expect(team.getByRole('button', { name: '编辑资料' })).toBeHidden();
});

test('a doctor joins as a secretary through the shared link, without a login', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'multi-disciplinary-team/team-detail', { mdtGroupId: 802 });
  // The answer of the phone has to be set before the link is sent, because sharing asks for it at
  // that moment.
  await setPhone(page, { wechatShare: 'accept' });
  const team = shownPage(page, 'team-detail-page');
  await team.getByRole('button', { name: '邀请秘书' }).click();
  await shownPage(page, 'mdt-invite-member-page').getByText('发送链接').click();
  await expect(page.getByText('分享成功')).toBeVisible();
  const [message] = await page.evaluate(() => window.phoneStandIn!.shared);
  expect(message.title).toBe('林若溪医生 邀请您成为糖尿病肾病多学科会诊工作组秘书');

  await joinByLink(
    page,
    message.webpageUrl,
    '林若溪 医生邀请您成为糖尿病肾病多学科会诊工作组秘书',
    '您已成为糖尿病肾病多学科会诊团队秘书',
  );

  // One step back closes the invitation page and uncovers the leader's team, which has to list the
  // new secretary by now.
  await page.evaluate(() => window.appNavCtrl!.pop());
  await expectOpened(page, 'multi-disciplinary-team/team-detail');
  await expect(team.getByRole('button', { name: '取消秘书孙立群' })).toBeVisible();
});
