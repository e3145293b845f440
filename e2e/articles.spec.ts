/*
 * Follows an article through its life on two phones of one world: a doctor writes, changes and
 * deletes it on `page`, while a patient on a page from `openBeside` reads and rewards it. The
 * first test is a single chain, whose later steps need the article and the open pages as the
 * earlier ones left them. The second starts from articles that are already there and reaches them
 * by other ways. The helpers look through `shownPage`, so hidden pages below are passed over.
 */
import type { Page } from '@playwright/test';
import { expect, expectOpened, openPage, shownPage, test, watchRequests } from './app';

const button = (page: Page, selector: string, name: string) =>
  shownPage(page, selector).getByRole('button', { name, exact: true });
const home = (page: Page) => shownPage(page, 'article-home-page');
const article = (page: Page) => shownPage(page, 'article-info-page');
const editor = (page: Page) => shownPage(page, 'publish-article-page');

const title = '高钾血症 <K>5.5 怎么办';
/**
 * Comparison signs that look like the start of a tag stand beside real tags. The image cannot
 * load, and its handler would rename the document if it became an element.
 */
const content = '血钾<3.5或>5.5时\n请  复诊。<img src="x" onerror="document.title = \'ran\'"><b>别拖</b>';
/**
 * What is left for readers: the signs and the text inside the bold tag stay, the tags go.
 */
const read = '血钾<3.5或>5.5时\n请  复诊。别拖';

/** Where readers find what the doctors of a community write. */
async function openCommunityArticles(page: Page) {
  await openPage(page, 'group/group-viewer/501/patient');
  await shownPage(page, 'group-viewer-page').getByText('文章', { exact: true }).click();
  await shownPage(page, 'group-viewer-page').getByText('查看更多').click();
  await expectOpened(page, 'article/article-home', { hiddenFooter: true, type: 'all' });
}

test('an article is written, found, read, rewarded, changed to a link and deleted', async ({
  page,
  openAs,
  openBeside,
}) => {
  test.setTimeout(90_000);
  await openAs('doctor');
  await openPage(page, 'group/group-admin-viewer/501');
  await shownPage(page, 'group-admin-viewer-page').getByRole('heading', { name: '文章' }).getByRole('button').click();
  // Only requests sent from here on are noted, so this has to come before publishing.
  const sent = watchRequests(page, 'h/article');
  await button(page, 'article-home-page', '发表文章').click();
  await editor(page).getByRole('textbox', { name: '标题' }).fill(title);
  await editor(page).getByRole('textbox', { name: '文章内容' }).fill(content);
  await editor(page).getByText('选择需要展示的智慧社区').click();
  await shownPage(page, 'article-group-page').getByRole('checkbox', { name: '肾友之家' }).click();
  await button(page, 'article-group-page', '确认').click();
  await expect(editor(page)).toContainText('您已选择，点击可查看并修改');
  await button(page, 'publish-article-page', '发表').dblclick();
  await expect(page.getByText('发表成功')).toBeVisible();
  await expect(home(page).locator('ion-item').first()).toContainText(title);
  // One request, although the button was tapped twice. The text leaves with its tags as typed, so
  // they are taken out for readers only after this.
  expect(sent).toMatchObject([{ title, content, images: '', expertCircleIdString: '501' }]);

  const patient = await openBeside('patient');
  await expect(patient.locator('article-strip-component')).toContainText(title);
  await openCommunityArticles(patient);
  await expect(home(patient).getByRole('button', { name: '发表文章' })).toHaveCount(0);
  await home(patient).getByText(title).click();
  // Rendered text has white space where a line breaks, even if the break is an element; plain text
  // content would run the two lines together there.
  await expect(article(patient)).toContainText(read, { useInnerText: true });
  expect(await patient.title()).not.toBe('ran');
  await expect(article(patient).getByRole('button', { name: /编辑|删除/ })).toHaveCount(0);

  await button(patient, 'article-info-page', '赞赏').click();
  await expect(shownPage(patient, 'reward-home-page')).toContainText('林若溪');
  await button(patient, 'reward-home-page', '5 元').click();
  await patient.locator('payment-select-page').getByRole('button', { name: '确认支付' }).click();
  await expect(patient.getByText('支付成功')).toBeVisible();
  await article(patient).getByText('1 人已赞赏').click();
  await expect(shownPage(patient, 'reward-list-page').locator('ion-item')).toHaveText(/周建国\s*￥ 5.00/);
  await button(patient, 'reward-list-page', '返回').click();
  await button(patient, 'article-info-page', '返回').click();

  await home(page).getByText(title).click();
  await expect(article(page)).toContainText('原创');
  // Also rules out the count of givers, which contains the same word. The wait for 原创 comes first,
  // since a page still loading would pass this check too.
  await expect(article(page).getByText('赞赏')).toHaveCount(0);
  await button(page, 'article-info-page', '编辑').click();
  await expect(editor(page).getByRole('textbox', { name: '文章内容' })).toHaveValue(content);
  await editor(page).getByText('切换超链接').click();
  await editor(page).getByRole('textbox', { name: '超链接' }).fill('www.example.com/report');
  await button(page, 'publish-article-page', '发表').click();
  await expect(page.getByText('编辑成功')).toBeVisible();
  await expect(article(page)).toContainText('点击下方的地址查看：');

  // This list was loaded before the change, so it is closed and opened anew to get the article as
  // a link.
  await button(patient, 'article-home-page', '返回').click();
  await shownPage(patient, 'group-viewer-page').getByText('查看更多').click();
  // Set on the context, as a route of the page would miss the first request of a popup. The empty
  // answer keeps the test off the network.
  await patient.context().route('http://www.example.com/**', (route) => route.fulfill({ body: '' }));
  // Listening starts before the tap and is awaited after it, or a quick popup could be missed.
  const opened = patient.waitForEvent('popup');
  await home(patient).getByText(title).click();
  await (await opened).waitForURL('http://www.example.com/report');
  await expect(home(patient)).toBeVisible();

  await button(page, 'article-info-page', '删除').click();
  await page.locator('ion-alert').getByRole('button', { name: '删除' }).click();
  await expect(page.getByText('已删除')).toBeVisible();
  await expect(home(page)).not.toContainText(title);
  await openPage(patient, 'group/search-content');
  const search = shownPage(patient, 'search-content-page');
  await search.getByText('文章', { exact: true }).click();
  await search.getByRole('searchbox').fill('高');
  // Shows that results have arrived before the absence is checked. The deleted title contains 高
  // too, so it would be among them.
  await expect(search.locator('ion-content')).toContainText('高血压合并高尿酸');
  await expect(search).not.toContainText(title);
});

test('conversations, the search and the menu lead to articles, and one that is gone says so', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  await openPage(page, 'group/question-detail', { conversationId: 31, viewerRole: 'patient' });
  await shownPage(page, 'question-detail-page').getByRole('button', { name: '糖尿病患者的一天' }).click();
  await expect(article(page)).toContainText('早上：空腹测血糖');
  await expect(article(page)).toContainText('1 人已赞赏');
  await openPage(page, 'group/search-content');
  await shownPage(page, 'search-content-page').getByText('文章', { exact: true }).click();
  await shownPage(page, 'search-content-page').getByText('血压总在清晨升高').click();
  await expect(article(page)).toContainText('请带着血压记录来门诊');
  await button(page, 'article-info-page', '返回').click();
  // Waits until this article has left the screen, so that the next check cannot read it in place
  // of the deleted one.
  await expect(article(page)).toHaveCount(0);
  await openPage(page, 'article/article-info', { articleId: 1, hiddenEdit: true });
  await expect(article(page)).toContainText('该文章已删除');

  const doctor = await openBeside('doctor');
  await openPage(doctor, 'group');
  await button(doctor, 'group-home-page', '更多').click();
  await doctor.locator('popover-group-menu-component').getByText('我的文章').click();
  await home(doctor).getByText('糖尿病患者的一天').click();
  await expect(button(doctor, 'article-info-page', '编辑')).toBeEnabled();
});
