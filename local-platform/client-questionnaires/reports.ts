/*
 * Answers questionnaire requests about health examinations from fixed sample data. A person is
 * matched to the sample people by name and identity number, and gets the same certificate whoever
 * it is. The report list also goes through the phone code before the lookup. Report details are
 * then found by a report id from that list, and sending by email only looks at the form of the
 * address.
 */
import type { InquireQuestionnaireServer } from '../../src/common-modules/common-questionnaire/modules/inquire-questionnaire/inquire-questionnaire.server';
import { hospitals } from '../dictionary/hospitals';
import { daysAgo } from '../framework/days';
import { Refusal, WholeReply, answersFor, operation, required } from '../framework/operation';
import { checkCode, sendCode } from '../people/login';
import { identityNumber, people } from '../people/people';
import { isApplicant } from './respondents';

/** Everybody of the samples has been examined for work in households, too. */
const workerOf = ({ name, sfzh }: { name: string; sfzh: string }) =>
  people.find((person) => person.name === name && identityNumber(person) === sfzh.toUpperCase());

/**
 * Also the first entry of the report list, which takes over its id and date but not tjbh or
 * reportSignUrl.
 */
const certificate = {
  reportId: 9001,
  tjbh: 'JZ2021030017',
  tjrq: daysAgo(20),
  reportSignUrl: 'household/health-certificate.pdf',
};

/**
 * Hospitals are paired by position: report 9001 gets hospitals[0] and 9002 gets hospitals[1]. A
 * further report needs a further hospital, or loading the module throws.
 */
const reports = [certificate, { reportId: 9002, tjrq: daysAgo(385) }].map(({ reportId, tjrq }, index) => ({
  reportId,
  tjrq,
  yymc: hospitals[index].hospitalName,
}));

const index = (zxmmc: string, zxmjg: string, zxmdw: string, zxmckz: string) => ({ zxmmc, zxmjg, zxmdw, zxmckz });

/**
 * Shared by both report ids. The X-ray entry has its finding in words and no indexs, so that field
 * may be absent.
 */
const examination = [
  {
    xmmc: '一般检查',
    xmjgName: '未见异常',
    indexs: [
      index('收缩压', '122', 'mmHg', '90～139'),
      index('舒张压', '78', 'mmHg', '60～89'),
      index('体重指数', '22.6', 'kg/m²', '18.5～23.9'),
    ],
  },
  {
    xmmc: '血常规',
    xmjgName: '未见异常',
    indexs: [
      index('白细胞计数', '6.2', '10⁹/L', '3.5～9.5'),
      index('血红蛋白', '131', 'g/L', '115～150'),
      index('血小板计数', '214', '10⁹/L', '125～350'),
    ],
  },
  { xmmc: '胸部X线检查', xmjgName: '心肺膈未见异常' },
];

const answer = answersFor<InquireQuestionnaireServer>();

export const clientReportOperations = [
  answer('getReportByEmployer', 'POST', 'p', 'api/', (form) => (workerOf(form) ? certificate : null)),

  answer('getReportListByNurse', 'POST', 'p', 'api/', (form, call) => {
    checkCode(call, form.phone, form.code);
    // Whoever comes back from the reports may ask again with the same code.
    sendCode(call, form.phone);
    // Being matched with a sample person comes before having registered, so somebody who is both
    // gets the reports. A mere applicant gets an empty object instead of a refusal.
    if (workerOf(form)) return { latestReport: certificate, reportList: reports };
    if (isApplicant(call.world, form.sfzh)) return {};
    throw new Refusal('没有找到您的体检报告，请核对姓名和身份证号');
  }),

  answer('getReportDetailByReportId', 'POST', 'p', 'api/', (params) => ({
    templates: reports.some(({ reportId }) => String(reportId) === String(required(params, 'reportId')))
      ? examination
      : [],
  })),

  operation<{ reportId: number; email: string }>('POST', 'p', 'api/sendReportEmail', (params) => {
    required(params, 'reportId');
    return new WholeReply({ code: /^\S+@\S+\.\S+$/.test(params.email) ? 200 : 500 });
  }),
];
