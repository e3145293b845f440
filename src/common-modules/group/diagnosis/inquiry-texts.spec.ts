/*
 * Checks the wording that the patient reads, and which indexes are asked for. Expected texts are
 * written out in full, because the order of the parts, the line breaks and the escaping all belong
 * to the result.
 */
import { askedIndexes, diagnosisText, treatmentText } from './inquiry-texts';

const reports = [
  { reportId: 13, reportName: '肾功能' },
  { reportId: 17, reportName: '血药浓度' },
];

it.each<[string, Parameters<typeof diagnosisText>, string]>([
  [
    'everything, in this order',
    [['贫血', undefined, '乙肝'], reports, '血钾<5.5 & 稳定\n复查'],
    '患有的疾病为：贫血,乙肝。\n建议您优先检查以下项目并补充的指标：\n1、肾功能    2、血药浓度    \n' +
      '血钾&lt;5.5 &amp; 稳定\n复查',
  ],
  ['one disease', [[undefined, '肺结节'], [], ' \n'], '患有的疾病为：肺结节。'],
  ['own words only', [[], [], '\n 多喝水 '], '多喝水'],
  ['nothing', [[], [], '\n'], ''],
])('tells the patient the diagnosis: %s', (_title, known, expected) => {
  expect(diagnosisText(...known)).toBe(expected);
});

it('tells the patient the last step of the treatment, and asks for the indexes that it names', () => {
  const required = { indexList: '1,2', indexNames: '肌酐、尿酸' };
  const optional = { indexList2: '3', indexNames2: '血红蛋白' };
  // A dataType of -1 makes this a last step, so its remark opens the text; with 1, further down,
  // the same remark is left out.
  const step = { dataType: -1, remark: '请来院。', treatmentList: ['甲', '乙'], treatmentMessage: '记录' };
  expect(treatmentText({ ...step, ...required, ...optional })).toBe(
    '请来院。当前的治疗方案为：\n甲\n乙\n您必须补充的指标为：\n肌酐、尿酸\n您可选择补充的指标为：\n血红蛋白\n' +
      '请录入您的治疗及用药记录 \n',
  );
  expect(treatmentText({ ...step, dataType: 1, treatmentList: undefined, treatmentMessage: '' })).toBe('');
  // Optional indexes alone decide isSettled: "1,2" is settled, while "3" and "1,2,3" are not.
  expect([{}, required, optional, { ...required, ...optional }].map(askedIndexes)).toEqual([
    { indexList: undefined, isSettled: true },
    { indexList: '1,2', isSettled: true },
    { indexList: '3', isSettled: false },
    { indexList: '1,2,3', isSettled: false },
  ]);
});
