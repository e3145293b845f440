/*
 * Checks the public-health home through `showHome`, which renders the page with a given user,
 * build and set of server replies. The tile tests tap everything and compare labels with the
 * addresses opened, by role and by build. The article tests control when and how replies arrive,
 * to pin down which label and articles remain on screen. The last test changes the app's state
 * after rendering and expects the tiles to follow.
 */
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import { LoginState, loginState } from '@core/login/login-state';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { RequestFailure } from '@core/http/server-reply';
import { StateService } from '@core/state/state.service';
import { ownRecordOf, showHome } from '@shared/home/testing/show-home';
import { Subject, throwError } from 'rxjs';
import { CivoranHomeServerApis } from '../../civoran-home.server';
import { CivoranAppHomePage } from './civoran-app-home.page';

const { Patient, Doctor, Assistant, All } = UserRoleType;
const providers = [CivoranHomeServerApis];

describe('the tiles of the public-health home', () => {
  // The expected address carries the role in lower case as `viewerRole`.
  const answers = (viewerRole: string) => ['我的答复', 'group/question-list', { viewerRole }];

  // The role `All` is a mixed case: it gets the patient's short record, yet also the tile that
  // patients do not see.
  it.each([
    { roleType: Patient, record: 'health-record/health-record-lite', more: [] },
    { roleType: Doctor, record: 'health-record', more: [answers('doctor')] },
    { roleType: Assistant, record: 'health-record', more: [answers('assistant')] },
    { roleType: All, record: 'health-record/health-record-lite', more: [answers('all')] },
  ])('for the role "$roleType"', async ({ roleType, record, more }) => {
    const home = showHome(CivoranAppHomePage, { user: { userId: 7, roleType }, providers });
    // The three tiles marked `inDevelopment` are missing from this list on purpose. A tile marked
    // `isNew` reads with "new" after its text.
    expect(await home.tapAll()).toEqual([
      ['预约挂号', 'internet-hospital/registration-home'],
      ['查询报告', 'internet-hospital/query-report'],
      ['院内导航', settings.hospitalIndexUrl],
      ['健康档案', record, ownRecordOf(7)],
      ['报告解读', 'report-analyser'],
      ['智能导诊', 'question-answer-three/question-answer-three-home'],
      ['智慧自诊', 'question-answer'],
      ['新冠筛查 new', 'common-questionnaire/novel-coronavirus/novel-coronavirus-questionnaire'],
      ['在线问诊 new', 'text-image-inquiry/text-image-inquiry-home'],
      ['智慧Pelkin', 'pelkin-bot'],
      ['指标查询', 'pelkin-bot/pelkin-index-check'],
      ['药物查询', 'pelkin-bot/pelkin-drug-check'],
      ...more,
      ['交流圈', 'social'],
      ['帮助中心', 'help-center'],
    ]);
  });

  it('outside production builds', async () => {
    const home = showHome(CivoranAppHomePage, { build: { production: false }, providers });
    const tiles = await home.tapAll();
    // The last entry has a label and no address, as that tile's menu entry has no `opens`.
    expect(tiles.filter(([text]) => /互联网医院|全科诊断|多学科会诊/.test(text))).toEqual([
      ['互联网医院', 'internet-hospital'],
      ['全科诊断', 'general-diagnosis'],
      ['多学科会诊'],
    ]);
  });
});

describe('the articles of the public-health home', () => {
  const labels = [
    { labelId: 1, labelName: '推荐' },
    { labelId: 2, labelName: '用药指导' },
  ];
  const article = (title: string) => [{ id: 1, title }];
  /** Answers requests for articles by their label. */
  const articles = (byLabel: Record<number, unknown>) => (params?: object) =>
    byLabel[(params as { labelId: number }).labelId];

  it('are those of the label chosen last, whichever reply comes last', async () => {
    // Stands for a request still under way: it answers only when the test calls `next`.
    const slow = new Subject<object>();
    const replies = { 'artLabel/list': { list: labels }, 'artArticle/list': articles({ 1: article('一'), 2: slow }) };
    const home = showHome(CivoranAppHomePage, { replies, providers });
    const { page, element } = home;
    await page.init();

    // Not awaited, because its reply comes only further down and the test would hang here.
    void page.labelSelected(labels[1]);
    await page.labelSelected(labels[0]);
    // The reply for label 2 now arrives after that for label 1, and must not replace its article.
    slow.next(article('二'));
    await home.settle();
    expect([...element.querySelectorAll('.title')].map(({ textContent }) => textContent)).toEqual(['一']);
  });

  it('stay when a later load fails or brings no labels, and start at the first label after a good one', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => undefined);
    let labelList: unknown = { list: labels };
    // The labels are given as a function, so each `init` sees what `labelList` holds at that
    // moment.
    const replies = {
      'artLabel/list': () => labelList,
      'artArticle/list': articles({ 1: article('一'), 2: article('二') }),
    };
    const { page } = showHome(CivoranAppHomePage, { replies, providers });
    await page.init();
    // Moves off the first label, so that keeping the selection can be told apart from falling back
    // to the start.
    await page.labelSelected(labels[1]);

    // Covers a request that fails and one that succeeds with an empty list; both must leave label
    // 2 and its article in place.
    for (const reply of [throwError(() => new RequestFailure()), { list: [] }]) {
      labelList = reply;
      await page.init();
      expect([page.currentLabel.labelId, page.informationList[0].title]).toEqual([2, '二']);
    }

    // A good reply, in contrast, resets the choice from label 2 to label 1.
    labelList = { list: labels };
    await page.init();
    expect([page.currentLabel.labelId, page.informationList[0].title]).toEqual([1, '一']);
  });
});

it('The public-health home follows a login', async () => {
  const home = showHome(CivoranAppHomePage, { providers });
  const stateService = TestBed.inject(StateService);
  expect(home.text).not.toContain('我的答复');
  // The page is not rendered anew after this, so the tile can appear only if the page reacts to
  // the state.
  stateService.updateState(userDetailInfoState.stateName, { userId: 7, roleType: Doctor });
  stateService.updateState(loginState.stateName, { state: LoginState.LoggedIn });
  expect(home.text).toContain('我的答复');
});
