import type { LabDiagnosisResult } from '../src/shared/lab-diagnosis/lab-diagnosis';
import { operation } from './framework/operation';

/** What the lab values in the sample records come to, by user id. */
const diagnoses: Record<number, LabDiagnosisResult> = {
  1001: {
    patientData: '根据您健康档案中近两年的化验结果，您的血糖、尿酸和血脂正在好转，仍需继续治疗。',
    list: {
      summaryA1Detail: { id: 1, name: '2型糖尿病', diseaseDetailId: 501 },
      summaryA2Detail: [
        { id: 2, name: '高尿酸血症', diseaseDetailId: 502 },
        { id: 3, name: '高脂血症', diseaseDetailId: 503 },
      ],
      adviseReportDetail: [{ reportId: 16, reportName: '尿常规' }],
      adviseIndexDetail: [
        { id: 1601, name: '尿蛋白' },
        { id: 1603, name: '尿潜血' },
      ],
    },
    tumorResult: { summaryA1Detail: {}, summaryA2Detail: [] },
    hepatitisResult: {},
  },
  1004: {
    patientData: '根据您肾移植术后的化验结果，移植肾功能基本稳定，请留意以下情况。',
    list: {
      summaryA1Detail: { id: 4, name: '肾性贫血', diseaseDetailId: 504 },
      summaryA2Detail: [{ id: 2, name: '高尿酸血症', diseaseDetailId: 502 }],
      adviseReportDetail: [{ reportId: 17, reportName: '免疫抑制剂浓度' }],
      adviseIndexDetail: [{ id: 1701, name: '他克莫司谷浓度' }],
    },
    tumorResult: {},
    hepatitisResult: { id: 5, name: '乙型肝炎病毒携带', diseaseDetailId: 505 },
  },
};

/** For a record that holds too little. */
const noDiagnosis: LabDiagnosisResult = {
  patientData: '您的健康档案中化验结果较少，暂未发现异常。',
  list: {
    summaryA1Detail: {},
    summaryA2Detail: [],
    adviseReportDetail: [{ reportId: 13, reportName: '肾功能' }],
    adviseIndexDetail: [{ id: 1305, name: '移植术后时间' }],
  },
  tumorResult: {},
  hepatitisResult: {},
};

const mainDoctors: Record<number, string> = { 1001: '陈思远', 1004: '林若溪' };

export const labDiagnosisOperations = [
  operation('POST', 'm', 'diagnosis/read/diagnosisByLeboratory', (_params, { account }) => {
    return diagnoses[account.userId] ?? noDiagnosis;
  }),

  operation('POST', 'h', 'user/myMainDoctorId', (_params, { account }) => ({
    doctorName: mainDoctors[account.userId],
  })),
];
