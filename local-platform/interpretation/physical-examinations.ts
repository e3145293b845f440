/*
 * Composes physical examination reports from a person's health record and hands them to people who
 * name themselves by WeChat id or by identity number and phone. On the second way a code has to be
 * requested first, and the list request checks it before it looks anybody up. The record is cut
 * into half years, and each one with laboratory values becomes a report. Its texts reuse the
 * advice for interpretations, with the markup removed.
 */
import type {
  MedicalReportItem,
  MedicalReportQuery,
  MedicalReportServerApis,
} from '../../src/common-modules/report-analyser/modules/medical-report/medical-report.server';
import type { Outcome } from '../../src/core/http/server-reply';
import { cannotWait } from '../dangers/values';
import { ageOn, daysAgo } from '../framework/days';
import { openOperation, required } from '../framework/operation';
import type { World } from '../framework/world';
import { type Report, findRecord } from '../health-record/record';
import { type ShownValue, templatesOf, valuesOf } from '../health-record/values';
import { type Account, accountOf, accounts } from '../people/accounts';
import { checkCode, sendCode } from '../people/login';
import { adviceFor, isUrgent } from './advice';
import { type Examined, examined, isDailyNote, isImaging, promptOf } from './interpret';

/**
 * Code 1 with a message is the negative answer here, and 0 means success.
 */
const refused = (msg: string): Outcome => ({ code: 1, msg });

/** Whose physical examinations can be asked for with a WeChat id alone: people with a record. */
const boundAccount = (world: World, openId: string) =>
  accounts(world).find((account) => account.openId === openId && account.condition);

/**
 * Phone and identity number must belong to the same account, and that account must have a
 * condition. Spaces around both are ignored, and so is the case of a final X. A record without an
 * identity number matches nobody.
 */
function accountOfPerson(world: World, idCode: string, phone: string): Account | undefined {
  const isTheirs = ({ userId }: Account) =>
    findRecord(world, userId).basicInformation.idCode?.toUpperCase() === idCode.trim().toUpperCase();
  // The record is looked up last, only for an account whose phone and condition already fit.
  return accounts(world).find((item) => item.phone === phone.trim() && item.condition && isTheirs(item));
}

export const physicalExaminationOperations = [
  openOperation<{ openId: string }, MedicalReportServerApis['isBindHealthRecordUserAnon']>(
    'POST',
    'b',
    'medicalReport/isBindHealthRecordUserAnon',
    ({ openId }, { world }) => (boundAccount(world, openId) ? { code: 0 } : refused('未绑定')),
  ),

  openOperation<{ keyword: string; phone: string }, Outcome>(
    'POST',
    'b',
    'medicalReport/getCodeByKeywordAnon',
    (params, call) => {
      const [idCode, phone] = [required(params, 'keyword'), required(params, 'phone')];
      // Stands before the sending, so that a code goes only to a phone that belongs to the person
      // named.
      if (!accountOfPerson(call.world, idCode, phone)) return refused('身份证号与手机号不匹配');
      // A message from the sending means that it was turned down, and it is passed on.
      const { msg } = sendCode(call, phone.trim());
      return msg ? refused(msg) : { code: 0 };
    },
  ),

  openOperation<MedicalReportQuery, Outcome & { data?: MedicalReportItem[] }>(
    'POST',
    'b',
    'medicalReport/getReportWechaListAnon',
    (query, call) => {
      const { world } = call;
      const { openId, keyword, phone, verificationCode } = query;
      // An identity number chooses the way with the code. The phone is required only here and
      // trimmed just as it was when the code was sent.
      if (keyword) checkCode(call, required({ phone }, 'phone').trim(), verificationCode ?? '');
      // With an identity number given, the WeChat id is not considered at all.
      const person = keyword ? accountOfPerson(world, keyword, phone ?? '') : boundAccount(world, openId);
      const data = person ? physicalExaminations(world, person) : [];
      // An unknown person and a person without reports get the same answer.
      return data.length ? { code: 0, data } : refused('没有查询到相关报告');
    },
  ),
];

/** One for each of the last half years with lab sheets. The latest waits for its audit. */
function physicalExaminations(world: World, person: Account): MedicalReportItem[] {
  // Home notes go first, so that the day of a report is not taken from one of them.
  const reports = findRecord(world, person.userId).reports.filter((report) => !isDailyNote(report));
  // Each window includes its newer end and excludes its older one, so a sheet from exactly 180
  // days ago falls into the second window and no other. Positions are counted after empty windows
  // are gone: if the last half year has no laboratory values, the one before it is the report that
  // waits for its audit.
  return [0, 180, 360]
    .map((days) => reports.filter(({ checkTime }) => checkTime <= daysAgo(days) && checkTime > daysAgo(days + 180)))
    .filter((ofHalfYear) => examined(ofHalfYear).length)
    .map((ofHalfYear, position) => physicalExamination(world, person, ofHalfYear, position > 0));
}

function physicalExamination(
  world: World,
  { userId, name, sex, birthday = '' }: Account,
  reports: Report[],
  isAudited: boolean,
): MedicalReportItem {
  const sheets = examined(reports);
  const noted = sheets.filter((sheet) => sheet.noted.length);
  // The newest report gives the day for the whole examination. There is one, since windows without
  // laboratory values were dropped by the caller. With 2024-05-06 and user 1001 the number becomes
  // TJ202405061001, and the age is that on this day.
  const day = reports[0].checkTime;
  // One fixed account gives its name to all sheets.
  const doctorName = accountOf(world, 2002).name;
  // The same noted sheets feed three places: checkedAdvise and checkedoverview as one numbered
  // text each, and deepAdvise with the advice split into single entries.
  return {
    tjbh: `TJ${day.replaceAll('-', '')}${userId}`,
    patientName: name,
    sex: sex === '男' ? 1 : 2,
    age: ageOn(birthday, day),
    auditComplete: isAudited ? 1 : 0,
    checkedAdvise: lines(noted.map((sheet) => `${sheet.template.reportName}：${plain(adviceFor(sheet.noted))}`)),
    checkedoverview: lines(noted.map((sheet) => `${sheet.template.reportName}：${found(sheet)}`)),
    checkedVisitAdvise: visitAdvice(noted.flatMap((sheet) => sheet.noted)),
    deepAdvise: noted.map((sheet) => ({
      abnormalIndexTitle: `${sheet.template.reportName}异常`,
      abnormalIndexSerious: isUrgent(sheet.noted),
      abnormalIndexNames: sheet.noted.map(({ indexName }) => indexName).join('、'),
      abnormalIndexExplanation: sheet.noted.map(({ clinicalSignificance }) => clinicalSignificance).join(''),
      diagnosisAdvise: adviceFor(sheet.noted).map((advise) => ({ advise: plain([advise]) })),
    })),
    templateList: sheets.map((sheet) => ({
      templateName: sheet.template.reportName,
      doctorName,
      indexList: sheet.values.map(({ indexName, indexValue, unit, referenceValue, indexAnomaly }) => ({
        indexName,
        indexValue,
        indexUnit: unit,
        referenceValue,
        promptFlag: indexAnomaly ? 1 : 0,
      })),
      summary: sheet.noted.length ? found(sheet) : '未见明显异常',
    })),
    dicomList: reports.filter(isImaging).map((report) => {
      // Taken by position: the first value holds the findings and the second the conclusion, so
      // the order of the template's indexes matters.
      const [jcsj, jcjl] = valuesOf(report).map(({ indexValue }) => indexValue);
      return { jcbw: templatesOf(report)[0].reportName, jcsj, jcjl };
    }),
  };
}

function visitAdvice(noted: ShownValue[]): string {
  // Must come before the next test, which is also true for values that cannot wait and would allow
  // them a week. With nothing noted the advice is empty.
  if (noted.some(cannotWait)) return '有不能等待的结果，请今天就医。';
  return isUrgent(noted) ? '请于一周内到专科门诊就诊。' : '';
}

/**
 * A uric acid of 480 reads 尿酸偏高（480 μmol/L）. Trimming removes the space that is left when a value
 * has no unit.
 */
const found = ({ noted }: Examined) =>
  noted
    .map((value) => `${value.indexName}${promptOf(value).prompt}（${[value.indexValue, value.unit].join(' ').trim()}）`)
    .join('，');

/**
 * The texts are joined without a separator, as each ends with its own full stop.
 */
const plain = (texts: string[]) => texts.join('').replace(/<[^>]*>/g, '');

/** As the examination centres send their texts: numbered lines, in quotation marks. */
const lines = (texts: string[]) => `"${texts.map((text, position) => `${position + 1}. ${text}`).join('\n')}"`;
