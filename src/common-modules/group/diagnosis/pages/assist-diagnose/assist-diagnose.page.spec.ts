/*
 * Sends one reply of the server after another through the page and checks that the shown text, the
 * question on leaving and the recorded diagnosis agree. In the table, undefined for the recorded
 * ids means that there is nothing to apply, and an empty array that applying works but confirms no
 * disease.
 */
import { setStage } from '@core/testing/stage';
import { AssistDiagnosePage } from './assist-diagnose.page';

const gout = { id: 4, name: '高尿酸血症', diseaseDetailId: 9 };
const hepatitis = { id: 6, name: '乙型肝炎', diseaseDetailId: 8 };
const urine = { reportId: 16, reportName: '尿常规' };
const list = { summaryA1Detail: gout, summaryA2Txt: '还有：', adviseReportDetail: [urine] };
/**
 * Has no advice, but the summary that leave() accepts in its place. Whether the doctor is asked
 * then hangs on isApplicable.
 */
const unadvised = { ...list, adviseReportDetail: [], summaryA1Content: '高尿酸血症' };
const question = '您是否要应用当前的智能辅助诊断的方案？';

describe('only what stands on the page is recorded for the patient', () => {
  it.each([
    ['a conclusion', { success: true, data: '可能患有', list }, '高尿酸血症', [4], true],
    ['no conclusion, but advice', { success: true, data: '', list }, '没有数据哦指标尿常规', [], true],
    ['no conclusion', { success: true, data: '', list: unadvised }, '没有数据哦', undefined, false],
    ['a reason why there is none', { success: false, data: '化验单不足', list }, '化验单不足', undefined, false],
    [
      'a hepatitis beside it',
      { success: true, data: '', list: unadvised, hepatitisResult: hepatitis },
      '乙型肝炎',
      [],
      true,
    ],
  ])('with %s', async (_title, data, shown, recorded, asks) => {
    const replies = { 'diagnosis/read/diagnosisByLeboratory': data };
    const stage = setStage(AssistDiagnosePage, { params: { item: { patientUserId: 1001 } }, replies });
    await stage.enter();
    expect(stage.text).toContain(shown);
    // The name of the gout comes with each reply, but may show only where it is also recorded.
    expect(stage.text.includes('高尿酸血症')).toBe(recorded?.length === 1);
    await stage.goBack();
    expect(stage.told).toEqual(asks ? [question] : []);

    expect(!!stage.element.querySelector('ion-footer')).toBe(!!recorded);
    if (!recorded) return;
    await stage.page.apply();
    const confirmed = stage.sent('circle/doctorDiagnosis');
    expect(confirmed).toEqual(recorded.map((diseaseId) => ({ diseaseId, patientUserId: 1001 })));
  });
});
