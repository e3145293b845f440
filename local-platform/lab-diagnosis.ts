import type { Id } from '../src/core/http/server-reply';
import type { DiagnosisEntry, LabDiagnosisResult } from '../src/shared/lab-diagnosis/lab-diagnosis';
import { diseases } from './dictionary/diseases';
import { indexDefinition, indexNamed, reportDefinition, reportDefinitions } from './dictionary/examinations';
import { answersFor } from './framework/operation';
import { mainCircles } from './group/circle-view';
import { communityOf } from './group/records/communities';
import { membershipOf } from './group/records/memberships';
import type { MorvelinServerApis } from '../src/common-modules/h5-webview-morvelin-home/morvelin.server';
import { type HealthRecord, recordOf } from './health-record/record';
import { latestValues } from './health-record/values';
import { accountOf } from './people/accounts';
import type { Condition } from './people/people';

const answer = answersFor<MorvelinServerApis>();

/** Examinations that would tell more. */
const advised = (reportId: number, indexIds: number[]) => ({
  adviseReportDetail: [{ reportId, reportName: reportDefinition(reportId)!.reportName }],
  adviseIndexDetail: indexIds.map((id) => ({ id, name: indexDefinition(id)!.indexName })),
});

/** What the doctor reads above the diseases, and above what else is worth a look. */
const texts = { summaryA2Txt: '还需要留意：', adviseTxt: '为了使诊断更准确，建议患者再检查：' };

/** What the lab values of patients with these conditions come to. */
const diagnoses: Partial<Record<Condition, LabDiagnosisResult>> = {
  '2型糖尿病': {
    success: true,
    data: '根据近两年的化验结果，患者可能患有：',
    patientData: '根据您健康档案中近两年的化验结果，您的血糖、尿酸和血脂正在好转，仍需继续治疗。',
    list: {
      ...texts,
      summaryA1Detail: diseases.diabetes,
      summaryA2Detail: [diseases.uricAcid, diseases.lipids],
      ...advised(16, [1601, 1603]),
    },
    tumorResult: { summaryA1Detail: {}, summaryA2Detail: [] },
    hepatitisResult: {},
  },
};

/** Latest values that point to a disease, the most urgent first. */
type Signs = [indexCode: string, anomaly: string, disease: DiagnosisEntry][];

/** Those that matter after a transplant. */
const transplantSigns: Signs = [
  ['FK506', 'low', diseases.lowTacrolimus],
  ['HGB', 'low', diseases.anaemia],
  ['UA', 'high', diseases.uricAcid],
  ['SBP', 'high', diseases.pressure],
  ['LDL', 'high', diseases.lipids],
];

const signs: Signs = [
  ['EGFR', 'low', diseases.kidneys],
  ['SBP', 'high', diseases.hypertension],
  ['HBA1C', 'high', diseases.diabetes],
  ['UA', 'high', diseases.uricAcid],
  ['LDL', 'high', diseases.lipids],
];

/** What the signs come to: the main disease, and the others. */
function readSigns(record: HealthRecord, sought: Signs): [main: DiagnosisEntry | undefined, further: DiagnosisEntry[]] {
  const values = reportDefinitions.flatMap((template) => latestValues(record, template));
  const found = sought.filter(([code, anomaly]) =>
    values.some(({ indexId, indexAnomaly }) => indexId === indexNamed(code).indexId && indexAnomaly === anomaly),
  );
  const [main, ...further] = found.map(([, , disease]) => disease);
  return [main, further];
}

function transplantDiagnosis(record: HealthRecord): LabDiagnosisResult {
  const [main = {}, further] = readSigns(record, transplantSigns);
  return {
    success: true,
    data: '根据移植术后最近的化验结果，患者可能有：',
    patientData: '根据您肾移植术后的化验结果，移植肾功能基本稳定，请留意以下情况。',
    list: { ...texts, summaryA1Detail: main, summaryA2Detail: further, ...advised(17, [1701]) },
    tumorResult: {},
    hepatitisResult: diseases.hepatitis,
  };
}

/** For a record that holds too little. */
const noDiagnosis: LabDiagnosisResult = {
  success: true,
  data: '',
  patientData: '您的健康档案中化验结果较少，暂未发现异常。',
  list: {
    ...texts,
    summaryA1Detail: {},
    summaryA2Detail: null,
    ...advised(13, []),
    // No laboratory knows this one: it follows from the operation in the record.
    adviseIndexDetail: [{ id: 1305, name: '移植术后时间' }],
  },
  tumorResult: {},
  hepatitisResult: null,
};

/** Asks for no examination whose values the record holds. */
function diagnosisFrom(record: HealthRecord): LabDiagnosisResult {
  const missing = [13, 14, 15].filter((reportId) => !latestValues(record, reportDefinition(reportId)!).length);
  const [main, further] = readSigns(record, signs);
  if (!main && missing.includes(13)) return noDiagnosis;
  const advice = missing.length ? advised(missing[0], []) : { adviseReportDetail: [], adviseIndexDetail: [] };
  return {
    ...noDiagnosis,
    ...(main && {
      data: '根据最近的化验结果，患者可能有：',
      patientData: `根据您健康档案中最近的化验结果，请留意：${[main, ...further].map(({ name }) => name).join('、')}。`,
    }),
    list: { ...texts, summaryA1Detail: main ?? {}, summaryA2Detail: further, ...advice },
  };
}

export const labDiagnosisOperations = [
  answer(
    'diagnosisByLeboratory',
    'POST',
    'm',
    'diagnosis/read/',
    // A doctor asks about a patient.
    ({ patientUserId }: { patientUserId?: Id }, call) => {
      const record = recordOf(call, patientUserId ?? call.account.userId);
      const { condition = '健康' } = accountOf(call.world, record.userId);
      if (condition === '肾移植') return transplantDiagnosis(record);
      return diagnoses[condition] ?? diagnosisFrom(record);
    },
  ),

  answer('myMainDoctorId', 'POST', 'h', 'user/', (_params, { world, account }) => {
    const chosen = mainCircles(world).get(account.userId);
    const isMember = chosen && membershipOf(world, account.userId, chosen);
    return { doctorName: isMember ? accountOf(world, communityOf(world, chosen).ownerId).name : '' };
  }),
];
