/*
 * Provides sample data for health record components: index values, scores, courses over three
 * weeks, a tree of report templates, an explanation with keywords, plans and patients. Only the
 * courses are computed: their dates count back from the moment the module loads, while the plans'
 * dates stay fixed.
 */
import { dateText } from '@shared/dates/date-text';

/** What the server would send for a patient with a few abnormal values. */
export const indexes = [
  {
    indexId: 1,
    indexName: '肌酐',
    engAbbreviation: 'Cr',
    indexType: 'digital',
    indexValue: '126',
    unit: 'μmol/L',
    unitList: ['μmol/L', 'mg/dL'],
    indexAnomaly: 'high',
    referenceValue: '57 - 97',
    clinicalSignificance: '升高见于肾功能减退、脱水和大量进食肉类之后。',
  },
  {
    indexId: 2,
    indexName: '抗环瓜氨酸肽抗体测定（化学发光免疫分析法）',
    engAbbreviation: 'Anti-CCP',
    indexValue: '弱阳性，建议两周后复查',
    selectValueArray: [{ value: '阴性' }, { value: '弱阳性，建议两周后复查' }, { value: '阳性' }],
    indexAnomaly: 'abnormal',
    referenceValue: '阴性',
  },
  { indexId: 3, indexName: '血红蛋白', indexType: 'digital', indexValue: '', unit: 'g/L', error_tip: true },
];

export const radar = {
  indexList: [
    { indexName: '心血管', score: 82 },
    { indexName: '肾功能', score: 60 },
    { indexName: '肝功能', score: 91 },
    { indexName: '血糖', score: 74 },
    { indexName: '免疫', score: 88 },
    { indexName: '营养', score: 69 },
  ],
};

const today = Date.now();
/**
 * 21 days, oldest first: index 0 lies 20 days back, index 20 is today.
 */
const lastWeeks = Array.from({ length: 21 }, (_, index) => dateText(today - (20 - index) * 24 * 60 * 60_000));
/**
 * Only days 0, 5, 10, 15 and 20 get a number; the others hold '', a day without a value. For
 * `course(110, 12)` day 0 gives 110 and day 5 about 98.5, as the sine of 5 radians is about -0.96.
 * `as const` keeps the type at '' or a number instead of any string.
 */
const course = (start: number, step: number) =>
  lastWeeks.map((date, day) => ({ date, value: day % 5 ? ('' as const) : start + step * Math.sin(day) }));

export const courses = {
  series: [
    { dataName: '肌酐', dataValue: course(110, 12) },
    { dataName: '尿素', dataValue: course(60, 8) },
  ],
};

/**
 * Groups nest to different depths, and '检查单' has no children at all; only the leaves carry a
 * `reportId`.
 */
export const templates = [
  {
    id: 1,
    reportName: '化验单',
    children: [
      {
        id: 11,
        reportName: '血液检查',
        children: [
          { id: 111, reportId: 111, reportName: '血常规' },
          { id: 112, reportId: 112, reportName: '凝血功能五项' },
        ],
      },
      { id: 12, reportName: '尿液检查', children: [{ id: 121, reportId: 121, reportName: '尿常规' }] },
    ],
  },
  { id: 2, reportName: '检查单', children: [] },
];

/**
 * '糖尿病' is also the start of '糖尿病肾病', and the text contains both, so these keywords overlap.
 */
export const explanation = {
  sourceHtml:
    '<p>肌酐升高，结合<b>糖尿病</b>病史，应当排除糖尿病肾病。<a href="https://example.com/guide">查看指南</a></p>',
  keywords: [
    { keyword: '糖尿病肾病', matched: [{ id: 1, name: '糖尿病肾病', type: 'disease' }] },
    { keyword: '糖尿病', matched: [{ id: 2, name: '糖尿病', type: 'disease' }] },
    { keyword: '肌酐', matched: [{ id: 3, name: '血清肌酐', type: 'index' }] },
  ],
};

export const plans = [
  { plan: { name: '减重计划', startDate: '2021-03-01' } },
  { plan: { name: '控糖与饮食记录四周计划', startDate: '2021-04-01' } },
];

export const patients = [
  { userId: 1001, name: '周建国（档案已公开）' },
  { userId: 1002, name: '吴秀兰（档案未公开）' },
];
