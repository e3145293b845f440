/*
 * Opens the professional home for several roles and builds, taps what can be tapped, and compares
 * where each tap led. A row of the result holds the text of the tapped element, then the page and
 * its parameters if one was opened through the app's navigation. Toasts and plain router calls
 * leave only the text in the row, so two mocks record them instead.
 */
import { Router } from '@angular/router';
import { UserRoleType } from '@core/login/user-detail-info';
import { ToastUtils } from '@core/overlays/toast-utils';
import { ownRecordOf, showHome } from '@shared/home/testing/show-home';
import { ZelkorinHomeServerApis } from '../../zelkorin-home.server';
import { ZelkorinAppHomePage } from './zelkorin-app-home.page';

describe('the professional home', () => {
  const { Patient, Doctor, Assistant, All } = UserRoleType;
  const showToast = vi.fn();
  const navigateByUrl = vi.fn();
  const providers = [
    ZelkorinHomeServerApis,
    { provide: ToastUtils, useValue: { showToast } },
    { provide: Router, useValue: { navigateByUrl } },
  ];
  const answers = (viewerRole: string) => ['我的答复', 'group/question-list', { viewerRole }];

  // The record page and the answers tile vary independently: All gets the light record like a
  // patient, but also the answers tile, which a patient does not see.
  it.each([
    { roleType: Patient, record: 'health-record/health-record-lite', more: [] },
    { roleType: Doctor, record: 'health-record', more: [answers('doctor')] },
    { roleType: Assistant, record: 'health-record', more: [answers('assistant')] },
    { roleType: All, record: 'health-record/health-record-lite', more: [answers('all')] },
  ])('opens from its tiles and slides, for the role "$roleType"', async ({ roleType, record, more }) => {
    const home = showHome(ZelkorinAppHomePage, { user: { userId: 7, roleType }, providers });
    // Tiles marked inDevelopment, such as 多学科会诊 and 商城, are missing from this list; the next case
    // turns them on.
    expect(await home.tapAll()).toEqual([
      ['智慧医典', 'pelkin-bot'],
      ['指标查询', 'pelkin-bot/pelkin-index-check'],
      ['药物查询', 'pelkin-bot/pelkin-drug-check'],
      ...more,
      ['健康档案', record, ownRecordOf(7)],
      ['报告解读', 'report-analyser'],
      ['智慧自诊', 'question-answer'],
      ['智能导诊', 'question-answer-three/question-answer-three-home'],
      ['新冠筛查 new', 'common-questionnaire/novel-coronavirus/novel-coronavirus-home'],
      ['在线问诊 new', 'text-image-inquiry/text-image-inquiry-home'],
      ['交流圈', 'social'],
      ['帮助中心', 'help-center'],
      ['资讯', 'information'],
    ]);
    // Six rows: the message button, then the five slides in order. No row comes from an ion-item,
    // because those entries show only in the other build. The second row has no page, since the
    // first slide answers with a toast.
    expect(await home.tapAll('.swiper-slide, .message-button, ion-item')).toEqual([
      ['', 'message/message-home'],
      [''],
      ['', 'tabs/group/group-home'],
      ['', 'pelkin-bot'],
      ['', 'group/question-list', { viewerRole: 'patient' }],
      ['', record, ownRecordOf(7)],
    ]);
    expect(showToast).toHaveBeenLastCalledWith('欢迎来到Vandrel，我们用心服务每一位用户。');
  });

  it('opens more outside production builds, and where it is served locally', async () => {
    const build = { production: false, localServe: true };
    const home = showHome(ZelkorinAppHomePage, { user: { roleType: Doctor }, build, providers });
    const tiles = await home.tapAll();
    // The positions count on the role: for a doctor the answers tile takes index 3, which puts
    // 多学科会诊 at 4 and the six tiles from 健康管理 to 大病筛选 at 9 to 14.
    expect(tiles.slice(4, 5)).toEqual([['多学科会诊', 'multi-disciplinary-team']]);
    expect(tiles.slice(9, 15)).toEqual([
      ['健康管理', 'health-management'],
      ['营养评估', 'nutritional-assessment/nutritional-assessment-home'],
      ['健康Kelmora', 'common-questionnaire/kelmora/kelmora-home'],
      ['家政体检', 'common-questionnaire/household-management/household-management-home'],
      ['查询体检报告', 'common-questionnaire/inquire-questionnaire/inquire-questionnaire-home'],
      ['大病筛选', 'risk-evaluation/risk-evaluation-home'],
    ]);
    expect(tiles.at(-1)).toEqual(['商城', 'mall']);
    expect(await home.tapAll('ion-item')).toEqual([
      ['测试页', 'cross-platform-demo'],
      ['navToMedicalReport', 'medical-report'],
      ['健康告知书', 'common-questionnaire/household-management/health-announcement-create'],
      ['navToCivoranHome'],
      ['navToQuarnel'],
      ['navToMall', 'mall'],
      ['自测用药', 'self-medication/first-main-category'],
      ['电子处方', 'electronic-prescription/patient-disease-information'],
    ]);
    // These two rows above have no page, because both go through the Router and not through the
    // app's navigation.
    expect(navigateByUrl.mock.calls).toEqual([['civoran-app-home'], ['quarnel-vtq']]);
  });

  // A total of 0 must leave the button unmarked, and 3 must mark it once.
  it.each([0, 3])('marks %i unread messages', async (total) => {
    const replies = { 'messageReminder/getMessageReminder': { total } };
    const home = showHome(ZelkorinAppHomePage, { replies, providers });
    await home.page.init();
    await home.settle();
    expect(home.element.querySelectorAll('.message-button.unread')).toHaveLength(total ? 1 : 0);
  });
});
