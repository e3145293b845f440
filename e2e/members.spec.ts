/*
 * Plays through what a doctor does with the members of a circle and with the patients of a wider
 * list: filtering, naming, tagging, removing, exporting, reminding and inviting. Each test logs in
 * with openAs, opens an address with openPage and keeps hold of pages by their element names. The
 * values from shownPage are locators, looked up afresh at each use, so they go on working after
 * another page has covered the list and closed again. Requests are recorded from the start by
 * watchRequests and compared once the screen shows the outcome. Later steps rely on what earlier
 * steps of the same test have saved.
 */
import { expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

/**
 * Two tests open this circle. Its id 501 also turns up further down, in the parameters expected
 * when a reminder starts from the patient list.
 */
const kidneyFriends = { expertCircleId: 501, circleType: 1 };

test('a doctor filters the members, names and tags one, and removes another', async ({ page, openAs }) => {
  // Set up before the login, so no request can slip past. Reading the array with at(-1) later
  // makes the number of earlier requests irrelevant.
  const asked = watchRequests(page, 'g/circle/circleMembersList');
  await openAs('doctor');
  await openPage(page, 'group/member', { item: kidneyFriends });
  const members = shownPage(page, 'member-page');
  // Matches the name anywhere in the row, so the same call still finds the member after a memo
  // name or tags have been added beside it.
  const rowOf = (name: string) => members.locator('article', { hasText: name });

  await members.getByText('筛选').click();
  // A role name matches by substring unless exact is set. Without it, another button whose label
  // merely contains this word would make the click ambiguous, and it would fail.
  await page.getByRole('button', { name: '移植', exact: true }).click();
  await page.getByRole('button', { name: '曾有排异' }).click();
  await page.getByRole('button', { name: '慢性病', exact: true }).click();
  await page.getByRole('button', { name: '糖尿病' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  // Waiting for the result line first ensures that the filtered reply has arrived before the last
  // request is examined.
  await expect(members.getByText('搜索结果：2人 男1 女1')).toBeVisible();
  // toEqual also fixes the order: 802 comes before 824, although 曾有排异 (824) was ticked first.
  expect(asked.at(-1)!['tagArray']).toEqual([
    { tagId: 802, tagDetails: '糖尿病' },
    { tagId: 824, tagDetails: '曾有排异' },
  ]);
  // Tags widen the result rather than narrow it: both together find 2 members, 糖尿病 alone finds 1,
  // and no tag at all brings back the 4 of the circle.
  await members.getByLabel('取消筛选曾有排异').click();
  await expect(members.locator('article')).toHaveCount(1);
  await members.getByLabel('取消筛选糖尿病').click();
  await expect(members.locator('article')).toHaveCount(4);

  await rowOf('吴秀兰').getByLabel('编辑备注名').click();
  const memo = shownPage(page, 'edit-memo-name-page');
  await memo.getByRole('textbox').fill('甲减 每月复查');
  // A click needs exactly one match, so last() settles which button is meant if more than one
  // bears this label.
  await memo.getByRole('button', { name: '保存' }).last().click();
  await expect(rowOf('吴秀兰')).toContainText('(甲减 每月复查)');

  await rowOf('欧阳慧敏').getByText('设置标签').click();
  const tags = shownPage(page, 'setting-tag-list-page');
  // This tag must be gone at the end: the pattern for the finished row allows only white space
  // between the tags it names.
  await tags.getByLabel('删除重点随访').click();
  // The free text is entered before the ticked tags but is expected behind them in the finished
  // row.
  await tags.getByRole('textbox').fill('按时服药');
  await tags.getByRole('button', { name: '保存' }).click();
  await tags.getByRole('button', { name: '随访', exact: true }).click();
  // Searched for in the whole page because the choice opens in an ion-modal, which is not inside
  // the tag page. The medicines further down have a page of their own instead.
  await page.getByRole('checkbox', { name: '按期随访' }).click();
  await page.locator('ion-modal').getByRole('button', { name: '确定' }).click();
  await tags.getByRole('button', { name: '用药', exact: true }).click();
  const medicines = shownPage(page, 'tag-select-list-page');
  await medicines.getByRole('checkbox', { name: '他克莫司' }).click();
  await medicines.getByRole('button', { name: '确定' }).click();
  // Nothing is lost on the way back.
  await tags.getByLabel('返回').click();
  // Leaving by the arrow raises a question, and its answer is what saves the ticked tags here. The
  // test thereby covers the way out, not only a save button on the page.
  await page.getByRole('alertdialog').getByRole('button', { name: '保存' }).click();
  await members.getByRole('heading', { level: 1 }).getByRole('button').click();
  await expect(rowOf('欧阳慧敏')).toContainText(
    /# 肾移植\s+# 活体供肾\s+# 曾有排异\s+# 按期随访\s+# 他克莫司\s+# 按时服药/,
  );
  await members.getByRole('heading', { level: 1 }).getByRole('button').click();

  await rowOf('欧阳慧敏').getByRole('button', { name: '踢出' }).click();
  await page.getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('已删除')).toBeVisible();
  // Opens the list anew, so the 3 rows left of 4 are not just the old page with one row taken out.
  await openPage(page, 'group/member', { item: kidneyFriends });
  await expect(members.locator('article')).toHaveCount(3);
});

test('tags chosen for a patient whom a notification has led to are saved for nobody else', async ({ page, openAs }) => {
  const saved = watchRequests(page, 'k/tagPatientUser/addPatientTag');
  await openAs('doctor');
  const tags = shownPage(page, 'setting-tag-list-page');
  // Works on whichever tag page is showing. It ends only when the chosen medicine has appeared
  // there, so a save that follows cannot run ahead of the choice.
  const choose = async (medicine: string) => {
    await tags.getByRole('button', { name: '用药', exact: true }).click();
    const medicines = shownPage(page, 'tag-select-list-page');
    await medicines.getByRole('checkbox', { name: medicine }).click();
    await medicines.getByRole('button', { name: '确定' }).click();
    await expect(tags.getByLabel(`删除${medicine}`)).toBeVisible();
  };
  const save = () => tags.getByRole('button', { name: '确定' }).click();

  await openPage(page, 'group/setting-tag-list', { patientUserId: 1004 });
  await choose('他克莫司');
  // Opens the same kind of page for a second patient while the first patient's choice is still
  // unsaved below. The function it returns is awaited after saving, before the first page is
  // looked at again.
  const closed = await openPage(page, 'group/setting-tag-list', { patientUserId: 1001 });
  // The new page must start without the medicine chosen for patient 1004, or saving it would give
  // that tag to patient 1001 as well.
  await expect(tags.getByLabel('删除他克莫司')).toHaveCount(0);
  await choose('环孢素');
  await save();
  await closed();
  // The choice for the first patient has survived below the second page, although nothing had been
  // sent for it yet.
  await expect(tags.getByLabel('删除他克莫司')).toBeVisible();
  // The page above has been left, but may still be there on a slow phone.
  await expect(tags).toHaveCount(1);
  await save();
  await expect(tags).toHaveCount(0);
  // An array must match in length as well, so a third request would fail. The upper page saves
  // first, hence 1001 with 882 before 1004 with 881, and neither carries the other's tag.
  expect(saved).toMatchObject([
    { patientUserId: 1001, tagIds: '882' },
    { patientUserId: 1004, tagIds: '881' },
  ]);
});

test('a thousand members show at once, are a letter away, and are all ticked by one tap', async ({ page, openAs }) => {
  await openAs('doctor');
  await openPage(page, 'group/member', { item: { expertCircleId: 512, circleType: 1 } });
  const members = shownPage(page, 'member-page');
  // The last letter, before the rows on the way there are drawn.
  await members.getByRole('button', { name: 'Z', exact: true }).click();
  // Being in the document would prove little for a long list. The heading has to have been
  // scrolled to where it can be seen.
  await expect(members.getByRole('heading', { name: 'Z', exact: true })).toBeInViewport();

  await members.getByLabel('批量操作').click();
  await page.getByText('导出健康档案').click();
  const batch = shownPage(page, 'whole-member-edit-page');
  await batch.getByText('全选').click();
  await batch.getByRole('button', { name: '导出健康档案' }).click();
  await expectOpened(page, 'health-record/export-health-record/export-health-record-home');
  // Reads the parameters from the navigation state inside the browser, as the export page received
  // them. The ids form one string, so "7,8,9" would count as 3, and an empty string would still
  // count as 1.
  const exported = await page.evaluate(() => {
    const params = window.appNavCtrl!.historyStack.getCurrentState()!.state!.params as { patientUserIds: string };
    return params.patientUserIds.split(',').length;
  });
  // Without those who have closed their records to doctors.
  expect(exported).toBeGreaterThan(500);
  // Together with the lower bound this says that many were passed on but not the whole thousand,
  // without tying the test to an exact number.
  expect(exported).toBeLessThan(1000);
});

test('a doctor reminds several members at once, who hear of it, and invites them to a circle', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  // The patient is logged in before anything is sent, in a page of their own, so the reminder has
  // to reach an app that is already open.
  const patient = await openBeside('patient');
  await openPage(page, 'group/member', { item: kidneyFriends });
  const members = shownPage(page, 'member-page');
  // Both batch actions take the same way: menu, action, tick two members, confirm with the last
  // button of the footer. Only the page that follows differs.
  const choose = async (action: string) => {
    await members.getByLabel('批量操作').click();
    await page.getByText(action).click();
    const batch = shownPage(page, 'whole-member-edit-page');
    // check() leaves a ticked box ticked, where a click would clear it.
    for (const name of ['周建国', '吴秀兰']) await batch.getByRole('checkbox', { name }).check();
    await batch.locator('ion-footer ion-button').last().click();
  };

  await choose('提醒患者');
  const letter = shownPage(page, 'send-msg-page');
  // The markup is typed on purpose. The patterns below expect the tags as visible characters, so
  // the text must not be turned into bold type on its way to the patient.
  await letter.getByRole('textbox').fill('周三<b>空腹</b>来复查。');
  await letter.getByRole('button', { name: '常用语' }).click();
  await letter.locator('.phrases button').first().click();
  // The dot at the end of the pattern demands at least one more character: the phrase is added
  // behind the typed text and does not replace it.
  await expect(letter.getByRole('textbox')).toHaveValue(/^周三<b>空腹<\/b>来复查。./);
  await letter.getByRole('button', { name: '发送' }).click();
  const reminder = /林若溪医生提醒您：周三<b>空腹<\/b>来复查。/;
  // First the reminder has to appear wherever the patient happens to be, then also in the list of
  // messages.
  await expect(patient.getByText(reminder)).toBeVisible();
  await openPage(patient, 'message/message-home');
  await expect(shownPage(patient, 'message-home-page').getByText(reminder)).toBeVisible();

  // Sending has closed the letter and the selection, so the next batch can start from the member
  // list again.
  await expect(members).toBeVisible();
  await choose('关注交流圈');
  const circles = shownPage(page, 'circle-list-page');
  for (const name of ['肾友厨房', '移植后的新生活']) {
    await circles.getByRole('checkbox', { name }).click();
    await expect(circles.getByRole('checkbox', { name })).toBeChecked();
  }
  await circles.getByRole('button', { name: '关注已选择交流圈' }).click();
  await expect(page.getByText('加入交流圈 【肾友厨房】 , 【移植后的新生活】 ?')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('已关注')).toBeVisible();
  await expect(members).toBeVisible();
});

test('a doctor finds patients of all communities by name and by a lab value', async ({ page, openAs }) => {
  const asked = watchRequests(page, 'g/circle/findUserListByDoctorIds');
  await openAs('doctor');
  await openPage(page, 'group/custom-patient-list', { hospitalId: 301, isCustom: true });
  const patients = shownPage(page, 'custom-patient-list-page');
  await patients.getByRole('searchbox').fill('欧阳慧敏');
  await expect(patients.getByText('统计：2人')).toBeVisible();

  await patients.getByRole('button', { name: '筛选：' }).click();
  await page.getByText('指标筛选').click();
  const filter = page.locator('custom-filter-page');
  // The value is set so high that nobody reaches it, which leads to the empty list. Several fields
  // may carry this label, hence first().
  await filter.getByRole('textbox', { name: '大于' }).first().fill('9000');
  await filter.getByRole('button', { name: '完成' }).click();
  await expect(patients.getByText('没有患者哟')).toBeVisible();
  expect(asked.at(-1)).toMatchObject({ queryParam: [{ indexId: 1301, type: '2', beginValue: '9000' }] });
  // Taking the filter away returns to 2 patients, not to the full list, so the search for the name
  // is still in force.
  await patients.getByRole('button', { name: '取消筛选肌酐 大于 9000' }).click();
  await expect(patients.getByText('统计：2人')).toBeVisible();

  // A new name for a patient starts the list over.
  await openPage(page, 'group/edit-memo-name', { patientId: 1004 });
  await shownPage(page, 'edit-memo-name-page').getByRole('textbox').fill('小欧');
  await page.getByRole('button', { name: '保存' }).last().click();
  // The full count of 1006 instead of 2 shows that the search text has been dropped along with the
  // old list.
  await expect(patients.getByText('统计：1006人')).toBeVisible();
  await patients.getByLabel('批量操作').click();
  await page.getByText('提醒患者').click();
  const batch = shownPage(page, 'whole-member-edit-page');
  await batch.getByText('全选').click();
  // Choosing everybody must reach all 1006 patients of the count above, not just the rows drawn so
  // far.
  await expect(batch.getByText('已选择 1006 人')).toBeVisible();
  await batch.getByLabel('返回').click();
  await patients.getByRole('searchbox').fill('周建国');
  await patients.getByRole('button', { name: '提醒' }).first().click();
  // The doctor came from the wide list, so the letter gets the patient's circle, 501, along with
  // the patient's id.
  await expectOpened(page, 'group/send-msg', { item: { message: '', patientUserId: 1001, expertCircleId: 501 } });
  // Makes the next loading of the list slow, so that the tap after the letter falls into that
  // time. The 2000 ms allowed there keep the test from simply waiting for the list to finish.
  await page.request.get('/?late=g/circle/findUserListByDoctorIds');
  const letter = shownPage(page, 'send-msg-page');
  await letter.getByRole('textbox').fill('请于下周三上午空腹来院抽血，并带上近三个月的化验单。');
  await letter.getByRole('button', { name: '发送' }).click();
  await expect(letter).toHaveCount(0);
  // While the patients load again, the next one can be written to.
  await patients.getByRole('button', { name: '提醒' }).first().click({ timeout: 2000 });
  await expectOpened(page, 'group/send-msg');
});
