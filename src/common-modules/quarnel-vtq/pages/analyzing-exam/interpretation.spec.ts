/*
 * Tests the interpretation page and the three pages that lead to it, from the params they are
 * opened with to the requests and navigation that result. `setStage` opens a page with params and
 * prepared replies keyed by server operation, and records what was sent, opened, told and closed.
 * The first group opens the interpretation itself and calls `recommendedPackages` directly. The
 * second starts from the health record, an examination and the answers of a questionnaire, and
 * checks the params handed on.
 */
import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { readText, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { VtqExamDetailPage } from '../exam-detail/exam-detail.page';
import { VtqHealthRecordPage } from '../health-record/health-record.page';
import { VtqHqResultListPage } from '../hq-result-list/hq-result-list.page';
import { VtqAnalyzingExamPage } from './analyzing-exam.page';
import { recommendedPackages } from './recommended-packages';

const abnormal = 'vtqInterpretation/getAbnormalIndex';
const answers = 'questionnaire/getLastQuestionnaireHistoryContent';
const inWords = 'questionnaire/getLastQuestionnaireHistoryByPlainText';
/**
 * Fails as soon as it is subscribed to, so one value can serve several tests as the reply of a
 * request that goes wrong.
 */
const failure = throwError(() => new RequestFailure());
const clean = '您的检测项目暂无异常，请保持';
const analyze = 'quarnel-vtq/analyzing-exam';
const fillIn = 'quarnel-vtq/health-questionnarie-master/0';

/**
 * Takes the place of the real dialogs, so a test decides the user's choice by what this resolves
 * to.
 */
const openDialog = vi.fn();
const providers = [{ provide: ModalUtils, useValue: { openDialog } }];

describe('an interpretation', () => {
  const open = (params?: object, replies?: object) =>
    setStage(VtqAnalyzingExamPage, { params, replies: { ...replies }, providers });

  // The first and the last case get the same empty reply and differ only in `examMainId`: with an
  // examination, nothing abnormal is good news, without one it means that there is no data.
  it.each([
    ['a successful answer without entries', { examMainId: 5 }, [], clean],
    [
      'one with entries',
      { examMainId: 5 },
      [{ indexName: '体脂率', indexUnit: '%', indexResult: 31, result: 'high' }],
      '31 偏高 体脂率 %',
    ],
    ['no answer', { examMainId: 5 }, failure, '加载失败点击重试'],
    ['nobody who was examined', {}, [], '没有数据'],
  ])('says for %s what is known of abnormal values', async (_case, params, reply, text) => {
    const page = open(params, { [abnormal]: reply });
    await page.enter();
    expect(readText(page.element.querySelector('.body')!)).toBe(text);
  });

  it.each([
    [{ examMainId: 5 }, 'getHealthRecord', undefined],
    [{ examMainId: 5, pageType: 1 }, 'getHealthMachine', { examMainId: 5 }],
    [{ examMainId: 5, pageType: 2 }, 'getHealthAssessmentAndMachine', { examMainId: 5 }],
    [{ investigationRecordId: 8, pageType: 3 }, 'getHealthOfElder', { investigationRecordId: 8 }],
  ])('opened with %j is made by %s', async (params, operation, sent) => {
    const page = open(params);
    await page.enter();
    // Comparing the whole list also proves that the operation was called once. For the health
    // record the list holds one `undefined`, as that call sends nothing, even though `examMainId`
    // was given.
    expect(page.sent(`vtqInterpretation/${operation}`)).toEqual([sent]);
    // Four are the interpretation, the body values, the abnormal indexes and the recommendations.
    // For a questionnaire the last three are left out.
    expect(page.requests).toHaveLength(operation === 'getHealthOfElder' ? 1 : 4);
  });

  it('of one questionnaire shows when it was filled in, and nothing of an examination', async () => {
    const reply = { templateName: '睡眠自查', examinationTime: '2026-12-01 08:00' };
    const page = open({ pageType: 3, investigationRecordId: 8 }, { 'vtqInterpretation/getHealthOfElder': reply });
    await page.enter();
    // The time stands directly before the template name, so this also shows that the single result
    // has reached the list of templates.
    expect(page.text).toContain('测试时间：2026-12-01 08:00睡眠自查');
    expect(page.text).not.toContain('没有数据');
  });

  it.each([
    [{}, '返回主页', 'quarnel-vtq/quarnel-vtq-home'],
    [{ backPage: 'quarnel-vtq/health-record' }, '返回体检', 'quarnel-vtq/health-record'],
  ])('leads back past the pages below, by its button and every other way: %j', async (params, button, address) => {
    const page = open({ ...params, hideBackButton: true });
    // The button and `goBack` are tried one after the other on the same page, and both have to
    // arrive at the same address.
    await page.tap(button);
    await page.goBack();
    expect(page.returnedTo).toEqual([address, address]);
  });

  it('recommends what the server names, and never what it named before', () => {
    const baseExamination = [{ categoryName: '一般检查' }];
    const named = {
      baseExamination,
      baseExaminationActualPrice: 398,
      baseExaminationPackageId: 9,
      baseExaminationPackageName: '入职体检',
    };
    // Only the base examination is named, so the second slot has to stay hidden.
    const [base, other] = recommendedPackages(named);
    const asNamed = { name: '入职体检', price: 398, packageCommodityId: 9, packages: baseExamination, hidden: false };
    expect([base, other]).toMatchObject([asNamed, { hidden: true }]);
    // A price of 0 counts as no price, but the slot still shows, since that depends on the
    // packages alone.
    const [unpriced] = recommendedPackages({ baseExamination, baseExaminationActualPrice: 0 });
    expect(unpriced).toMatchObject({ price: undefined, hidden: false });
    // Runs after the calls that named a package: an empty name here proves that they left nothing
    // behind in the shared defaults. An empty recommendation still gives both slots, none at all
    // gives an empty list.
    expect(recommendedPackages({})).toMatchObject([{ hidden: true, name: '' }, { hidden: true }]);
    expect(recommendedPackages(undefined)).toEqual([]);
  });
});

describe('the way to an interpretation', () => {
  // The id 5 comes from the reply to `getHealthRecord`, as this page is opened without params. For
  // the examination page below it comes from the params.
  const fromRecord = (last: unknown) =>
    setStage(VtqHealthRecordPage, {
      replies: { [answers]: last, 'vtqInterpretation/getHealthRecord': { examMainId: 5 } },
      providers,
    });
  const fromExamination = (last: unknown, params = {}) =>
    setStage(VtqExamDetailPage, { params: { examMainId: 5, ...params }, replies: { [answers]: last }, providers });

  // The last column is true for the interpretation, false for the questionnaire and undefined for
  // no navigation. In the last case the choice would be 1, which opens the interpretation
  // elsewhere, but the failed request has to prevent that.
  it.each([
    ['opens at once for whoever has answered', { answerList: [{}] }, undefined, true],
    ['opens for whoever does not want to answer', { answerList: [] }, 1, true],
    ['leads to the questionnaire', null, 2, false],
    ['leads nowhere without an answer of the server', failure, 1, undefined],
  ])('%s', async (_case, last, choice, isInterpreted) => {
    openDialog.mockResolvedValue(choice);
    const record = fromRecord(last);
    await record.enter();
    await record.tap('一键解读');
    const ofAll = [analyze, { examMainId: 5, pageType: 0 }];
    const back = [fillIn, { backPage: 'quarnel-vtq/health-record' }];
    expect(record.opened).toEqual(isInterpreted === undefined ? [] : [isInterpreted ? ofAll : back]);
  });

  it('keeps to the examination that it begins with', async () => {
    const examination = fromExamination({ answerList: [{}] });
    await examination.enter();
    await examination.tap('查看健康解读');
    // `toEqual` treats an undefined property like an absent one, so `hideBackButton` is listed
    // here without being enforced.
    expect(examination.opened).toEqual([[analyze, { examMainId: 5, pageType: 1, hideBackButton: undefined }]]);
  });

  it('begins also with the answers of a questionnaire, which close where there are none', async () => {
    const params = { canEdit: true, backPage: 'quarnel-vtq/examination' };
    // Kept in a variable because the test changes it later: after the null set below, the second
    // entry gets no answers.
    const replies: Record<string, unknown> = {
      [inWords]: { answerList: [{ question: '职业', answer: '教师' }], vtqPhysicalExaminationMainId: 5 },
    };
    const page = setStage(VtqHqResultListPage, { params, replies, providers });
    await page.enter();
    expect(page.text).toContain('职业教师');
    await page.tap('查看健康解读');
    // The examination is the one named in the reply as `vtqPhysicalExaminationMainId`, as the
    // params carry none.
    const passed = { examMainId: 5, hideBackButton: true, pageType: 2, backPage: params.backPage };
    expect(page.opened).toEqual([[analyze, passed]]);
    replies[inWords] = null;
    await page.enter();
    expect([page.told, page.closedWith.length]).toEqual([['数据获取失败'], 1]);
  });
});
