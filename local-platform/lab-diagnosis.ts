/*
 * Derives a preliminary diagnosis from a health record by fixed rules. One part compares the
 * latest numbers with limits and yields diseases, another puts the values out of range into a
 * sentence, and a third names sheets that have not been done recently. They judge separately, so a
 * value may be mentioned in the text without pointing to a disease. Everything is worked out anew
 * for each request and nothing is stored. The second operation gives the name of the doctor who
 * owns the circle that the user has chosen.
 */
import type { Id } from '../src/core/http/server-reply';
import type { DiagnosisEntry, LabDiagnosisResult } from '../src/shared/lab-diagnosis/lab-diagnosis';
import type { MorvelinServerApis } from '../src/common-modules/h5-webview-morvelin-home/morvelin.server';
import { cannotWait } from './dangers/values';
import { AFTER_TRANSPLANT } from './dangers/words';
import { diseases } from './dictionary/diseases';
import { type ReportDefinition, isLabReport, reportDefinition, reportDefinitions } from './dictionary/examinations';
import { daysAgo } from './framework/days';
import { answersFor } from './framework/operation';
import { mainCircles } from './group/circle-view';
import { communityOf } from './group/records/communities';
import { membershipOf } from './group/records/memberships';
import { currentHealth, numbersOf } from './health-record/current-health';
import { type HealthRecord, recordOf } from './health-record/record';
import { type ShownValue, isPersonal, latestValues } from './health-record/values';
import { accountOf } from './people/accounts';

const answer = answersFor<MorvelinServerApis>();

/** What the latest values and the record's own words point to, the most urgent first. */
function diseasesIn(record: HealthRecord): DiagnosisEntry[] {
  // A missing index becomes NaN, and each comparison with NaN is false, so what was not measured
  // does not count as a sign.
  const latest = (code: string) => numbersOf(record, code)[0] ?? NaN;
  const { hasTransplant } = currentHealth(record);
  // Either value is enough. It leads to the kidney entry and also makes a low HGB count as anaemia
  // in somebody without a transplant.
  const hasWeakKidneys = latest('EGFR') < 60 || latest('CREA') > 133;
  // The order of the rows is the order of urgency, and the first one found becomes the main
  // diagnosis. After a transplant, an HGB of 110 and a UA of 450 with nothing else found give
  // anaemia first and uric acid as a further one.
  const signs: [isFound: boolean, disease: DiagnosisEntry][] = [
    [hasTransplant && latest('FK506') < 5, diseases.lowTacrolimus],
    [hasWeakKidneys, diseases.kidneys],
    [latest('HGB') < 115 && (hasTransplant || hasWeakKidneys), diseases.anaemia],
    [latest('GLU') >= 7 || latest('HBA1C') >= 6.5, diseases.diabetes],
    [latest('SBP') >= 140 || latest('DBP') >= 90, hasTransplant ? diseases.pressure : diseases.hypertension],
    [latest('UA') > 420, diseases.uricAcid],
    [latest('LDL') > 3.4 || latest('TC') > 5.2 || latest('TG') > 1.7, diseases.lipids],
  ];
  return signs.filter(([isFound]) => isFound).map(([, disease]) => disease);
}

const directions: Partial<Record<string, string>> = { high: '（偏高）', low: '（偏低）' };

const inWords = (values: ShownValue[]) =>
  values
    .map(({ indexName, indexValue, unit, indexAnomaly }) => {
      // Gives for example 肌酐 150 μmol/L（偏高）. An anomaly without a direction adds nothing.
      return `${indexName} ${[indexValue, unit].join(' ').trim()}${directions[indexAnomaly] ?? ''}`;
    })
    .join('、');

/** Less than that is how values differ from one day to the next. */
const NOTABLE_RISE = 1.15;

/** What the values say, and what to do about it. One that cannot wait decides, however many are fine. */
function summaryOf(record: HealthRecord, hasTransplant: boolean): { isAlarming: boolean; text: string } {
  const values = reportDefinitions
    .flatMap((template) => latestValues(record, template))
    .filter((value) => !isPersonal(value));
  const grave = values.filter(cannotWait);
  const noted = values.filter(({ indexAnomaly }) => indexAnomaly);
  const how = hasTransplant
    ? '请当天联系移植随访医生，联系不上或身体不适时请到急诊科。'
    : '请今天就带上化验单到医院，身体不适时请到急诊科。';
  // The two newest values, the latest first. With fewer than two, the comparison below is false
  // and no rise is reported.
  const [creatinine, before] = numbersOf(record, 'CREA');
  // Looks at the change and not at the range, so it must come before the tests below: a rise from
  // 70 to 90 is more than 15 percent and alarming even if 90 is still in range. Grave values go
  // before it and are named further down.
  if (hasTransplant && !grave.length && creatinine > before * NOTABLE_RISE) {
    return { isAlarming: true, text: `肌酐从 ${before} 升到 ${creatinine} μmol/L，不能等待。${how}` };
  }
  // Only the grave values are named, so that milder ones do not distract from them.
  if (grave.length) {
    return { isAlarming: true, text: `${inWords(grave)}，不能等待。${how}` };
  }
  if (noted.length)
    return {
      isAlarming: true,
      text: `需要留意：${inWords(noted)}。请带上化验单咨询${hasTransplant ? '移植随访' : ''}医生。`,
    };
  // Reached only when nothing is out of range. It tells a record with good results from one that
  // has no laboratory results and so allows no judgement.
  const latest = record.reports.find((report) => Object.values(report.values).some(isOfLaboratory));
  if (!latest) return { isAlarming: false, text: '健康档案中还没有化验结果，现在不能判断。' };
  return {
    isAlarming: false,
    text: `截至${latest.checkTime.slice(0, 10)}，化验结果都在参考范围内。这不能排除疾病，有不适时请就医。`,
  };
}

/**
 * Every report id in a record has to be in the dictionary, or this fails.
 */
const isOfLaboratory = ({ reportId }: { reportId: number }) => isLabReport(reportDefinition(reportId)!);

/** Sheets that would tell more: nothing in the record is recent enough. */
function advisedFor(record: HealthRecord): ReportDefinition[] {
  // Ninety days ago itself no longer counts as recent.
  const recent = { reports: record.reports.filter(({ checkTime }) => checkTime > daysAgo(90)) };
  // These are report ids from the dictionary. A sheet is advised only if the recent reports hold
  // no value for it at all.
  const wanted = currentHealth(record).hasTransplant ? [13, 16, 17] : [13, 14, 15, 16];
  return wanted
    .map((reportId) => reportDefinition(reportId)!)
    .filter((template) => !latestValues(recent, template).length);
}

export function diagnosisFrom(record: HealthRecord): LabDiagnosisResult {
  // With no sign found, main is undefined and the answer carries an empty object in its place.
  const [main, ...further] = diseasesIn(record);
  const { hasTransplant, conditions } = currentHealth(record);
  const { text, isAlarming } = summaryOf(record, hasTransplant);
  const advised = advisedFor(record);
  // Read from the conditions in the record and not from values, under the full or the short
  // Chinese name.
  const hasHepatitis = conditions.some((name) => /乙型肝炎|乙肝/.test(name));
  // It fails only when the values are alarming but neither a disease nor hepatitis B was found.
  // The text in data ends with the words that introduce a list of diseases only if there is
  // something to list. The patient's text leaves out that introduction and gets the words for
  // transplant patients instead.
  return {
    // Where the values point to no disease, the doctor reads what they are.
    success: !!main || hasHepatitis || !isAlarming,
    data: main || hasHepatitis ? `${text}患者可能患有：` : text,
    patientData: hasTransplant ? `${text}${AFTER_TRANSPLANT}` : text,
    list: {
      summaryA1Detail: main ?? {},
      summaryA2Detail: further,
      summaryA2Txt: '还需要留意：',
      adviseReportDetail: advised.map(({ reportId, reportName }) => ({ reportId, reportName })),
      adviseIndexDetail: advised.flatMap(({ indexes }) =>
        indexes.map(({ indexId: id, indexName: name }) => ({ id, name })),
      ),
      adviseTxt: '为了使诊断更准确，建议患者再检查：',
    },
    tumorResult: {},
    hepatitisResult: hasHepatitis ? diseases.hepatitis : {},
  };
}

export const labDiagnosisOperations = [
  answer(
    'diagnosisByLeboratory',
    'POST',
    'm',
    'diagnosis/read/',
    // A doctor asks about a patient.
    ({ patientUserId }: { patientUserId?: Id }, call) =>
      diagnosisFrom(recordOf(call, patientUserId ?? call.account.userId)),
  ),

  answer('myMainDoctorId', 'POST', 'h', 'user/', (_params, { world, account }) => {
    const chosen = mainCircles(world).get(account.userId);
    // The choice may outlast the membership, so it is checked again on each request. Without a
    // choice or a membership the name is empty.
    const isMember = chosen && membershipOf(world, account.userId, chosen);
    return { doctorName: isMember ? accountOf(world, communityOf(world, chosen).ownerId).name : '' };
  }),
];
