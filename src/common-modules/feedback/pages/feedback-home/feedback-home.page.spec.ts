/*
 * Checks both forms of the feedback page: a choice of lab values where advice on them is passed,
 * and a single text otherwise.
 */
import { setStage } from '@core/testing/stage';
import { FeedbackHomePage } from './feedback-home.page';

/**
 * Only this value has a result and a state; the other two show that an item does without them.
 */
const creatinine = { indexId: 1, name: '肌酐', indexValue: '203', promptState: 1 };
const urea = { indexId: 2, name: '尿素' };
const glucose = { indexId: 3, name: '血糖' };

it('offers each abnormal value with the advice of its own group', () => {
  // Of two pieces of advice the first counts, so "复查" appears nowhere below. The group of nulls
  // must add no item and cause no error.
  const adviseArray = [
    { abnormalIndexDetail: [creatinine, urea], diagnosisAdvise: [{ advise: '多饮水' }, { advise: '复查' }] },
    { abnormalIndexDetail: [glucose], diagnosisAdvise: [{ advise: '少吃甜食' }] },
    { abnormalIndexDetail: null, diagnosisAdvise: null },
  ];
  const { page, text } = setStage(FeedbackHomePage, { params: { data: { adviseArray, mrMedicalReport: 9 } } });
  expect(page.showList.map(({ adviseName, orgAdvise }) => [adviseName, orgAdvise])).toEqual([
    ['肌酐', '多饮水'],
    ['尿素', '多饮水'],
    ['血糖', '少吃甜食'],
  ]);
  expect(page.showList[0]).toMatchObject({ indexValue: '203', promptState: 1, mrMedicalReportId: 9 });
  expect(text).not.toContain('提交');
});

// No parameters, no data, data of another shape and an empty adviseArray all have to end in the
// text form.
it.each([[undefined], [{ title: 'assistDiagnose' }], [{ data: [{ title: '用药' }] }], [{ data: { adviseArray: [] } }]])(
  'asks for a text where no advice on lab values is passed: %j',
  async (params) => {
    const path = 'medicalFeedback/saveFeedbackToComments';
    // The server refuses, so the user must be told and no further page may open.
    const stage = setStage(FeedbackHomePage, { params, replies: { [path]: { success: false } } });
    await stage.tap('提交');
    expect([stage.sent(path), stage.told, stage.opened]).toEqual([[{ content: '' }], ['反馈失败'], []]);
  },
);
