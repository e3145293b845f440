import type { Id } from '../src/core/http/server-reply';
import type { LabDiagnosisResult } from '../src/shared/lab-diagnosis/lab-diagnosis';
import { indexDefinition, reportDefinition } from './dictionary/examinations';
import { operation } from './framework/operation';
import { accountOf } from './people/accounts';
import type { Condition } from './people/people';

const diseases = {
  diabetes: { id: 1, name: '2型糖尿病', diseaseDetailId: 501 },
  uricAcid: { id: 2, name: '高尿酸血症', diseaseDetailId: 502 },
  lipids: { id: 3, name: '高脂血症', diseaseDetailId: 503 },
  anaemia: { id: 4, name: '肾性贫血', diseaseDetailId: 504 },
  hepatitis: { id: 5, name: '乙型肝炎病毒携带', diseaseDetailId: 505 },
};

/** Examinations that would tell more. */
const advised = (reportId: number, indexIds: number[]) => ({
  adviseReportDetail: [{ reportId, reportName: reportDefinition(reportId)!.reportName }],
  adviseIndexDetail: indexIds.map((id) => ({ id, name: indexDefinition(id)!.indexName })),
});

/** What the lab values of patients with these conditions come to. */
const diagnoses: Partial<Record<Condition, LabDiagnosisResult>> = {
  '2型糖尿病': {
    patientData: '根据您健康档案中近两年的化验结果，您的血糖、尿酸和血脂正在好转，仍需继续治疗。',
    list: {
      summaryA1Detail: diseases.diabetes,
      summaryA2Detail: [diseases.uricAcid, diseases.lipids],
      ...advised(16, [1601, 1603]),
    },
    tumorResult: { summaryA1Detail: {}, summaryA2Detail: [] },
    hepatitisResult: {},
  },
  肾移植: {
    patientData: '根据您肾移植术后的化验结果，移植肾功能基本稳定，请留意以下情况。',
    list: { summaryA1Detail: diseases.anaemia, summaryA2Detail: [diseases.uricAcid], ...advised(17, [1701]) },
    tumorResult: {},
    hepatitisResult: diseases.hepatitis,
  },
};

/** For a record that holds too little. */
const noDiagnosis: LabDiagnosisResult = {
  patientData: '您的健康档案中化验结果较少，暂未发现异常。',
  list: {
    summaryA1Detail: {},
    summaryA2Detail: null,
    ...advised(13, []),
    // No laboratory knows this one: it follows from the operation in the record.
    adviseIndexDetail: [{ id: 1305, name: '移植术后时间' }],
  },
  tumorResult: {},
  hepatitisResult: null,
};

const mainDoctors: Partial<Record<Condition, number>> = {
  高血压: 2002,
  '2型糖尿病': 2002,
  肾移植: 2001,
  慢性肾炎: 2001,
  甲状腺功能减退: 2005,
};

export const labDiagnosisOperations = [
  operation<{ patientUserId?: Id }, LabDiagnosisResult>(
    'POST',
    'm',
    'diagnosis/read/diagnosisByLeboratory',
    // A doctor asks about a patient.
    ({ patientUserId }, { world, account }) =>
      diagnoses[accountOf(world, patientUserId ?? account.userId).condition ?? '健康'] ?? noDiagnosis,
  ),

  operation<object, { doctorName: string }>('POST', 'h', 'user/myMainDoctorId', (_params, { world, account }) => {
    const doctorId = mainDoctors[account.condition ?? '健康'];
    return doctorId ? { doctorName: accountOf(world, doctorId).name } : null;
  }),
];
