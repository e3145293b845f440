import { settings } from '@core/environment/settings';
import { LoginState, loginState } from '@core/login/login-state';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { type RequestDescription, RequestFailure, type ServerReply } from '@core/http/server-reply';
import { ownRecordOf, showHome, textOf } from '@shared/home/testing/show-home';
import { type Observable, Subject, of, throwError } from 'rxjs';
import { CivoranHomeServerApis } from '../../civoran-home.server';
import { CivoranAppHomePage } from './civoran-app-home.page';

const { Patient, Doctor, Assistant, All } = UserRoleType;
const providers = [CivoranHomeServerApis];

describe('the tiles of the public-health home', () => {
  const answers = (viewerRole: string) => ['我的答复', 'group/question-list', { viewerRole }];

  it.each([
    { roleType: Patient, record: 'health-record/health-record-lite', more: [] },
    { roleType: Doctor, record: 'health-record', more: [answers('doctor')] },
    { roleType: Assistant, record: 'health-record', more: [answers('assistant')] },
    { roleType: All, record: 'health-record/health-record-lite', more: [answers('all')] },
  ])('for the role "$roleType"', async ({ roleType, record, more }) => {
    const home = showHome(CivoranAppHomePage, { user: { userId: 7, roleType }, providers });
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
  const article = (title: string) => ({ httpCode: 200, data: [{ id: 1, title }] });

  /** Answers article requests by their label, and the request for the labels. */
  const platform =
    (articles: Record<number, Observable<ServerReply>>, labelList = of({ httpCode: 200, data: { list: labels } })) =>
    ({ url, params }: RequestDescription): Observable<ServerReply> =>
      url === 'artLabel/list' ? labelList : articles[(params as { labelId: number }).labelId];

  const titles = (element: HTMLElement) =>
    [...element.querySelectorAll('.title')].map(({ textContent }) => textContent);

  it('are those of the label chosen last, whichever reply comes last', async () => {
    const slow = new Subject<ServerReply>();
    const reply = platform({ 1: of(article('一')), 2: slow });
    const { fixture, element } = showHome(CivoranAppHomePage, { reply, providers });
    const page = fixture.componentInstance;
    await page.init();

    void page.labelSelected(labels[1]);
    await page.labelSelected(labels[0]);
    slow.next(article('二'));
    await fixture.whenStable();
    fixture.detectChanges();
    expect(titles(element)).toEqual(['一']);
  });

  it('stay when a later load fails, and start at the first label after a good one', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => undefined);
    let labelList: Observable<ServerReply> = of({ httpCode: 200, data: { list: labels } });
    const reply = (request: RequestDescription) =>
      platform({ 1: of(article('一')), 2: of(article('二')) }, labelList as never)(request);
    const { fixture } = showHome(CivoranAppHomePage, { reply, providers });
    const page = fixture.componentInstance;
    await page.init();
    await page.labelSelected(labels[1]);

    labelList = throwError(() => new RequestFailure());
    await page.init();
    expect([page.currentLabel.labelId, page.informationList[0].title]).toEqual([2, '二']);

    labelList = of({ httpCode: 200, data: { list: labels } });
    await page.init();
    expect([page.currentLabel.labelId, page.informationList[0].title]).toEqual([1, '一']);
  });
});

it('The public-health home follows a login', async () => {
  const { fixture, element, stateService } = showHome(CivoranAppHomePage, { user: {}, providers });
  expect(textOf(element)).not.toContain('我的答复');
  stateService.updateState(userDetailInfoState.stateName, { userId: 7, roleType: Doctor });
  stateService.updateState(loginState.stateName, { state: LoginState.LoggedIn });
  fixture.detectChanges();
  expect(textOf(element)).toContain('我的答复');
});
