import type { DeclaredDisease } from '../../health-certificate-upload.server';

interface DiseaseRow {
  historyId: number;
  name: string;
}

const rows = (first: number, names: string): DiseaseRow[] =>
  names.split(' ').map((name, index) => ({ historyId: first + index, name }));

/** What the declaration asks for. The server knows the diseases by these ids. */
export const diseaseSections: readonly { title: string; rows: DiseaseRow[] }[] = [
  {
    title: '（一）传染性疾病',
    rows: rows(
      1,
      '甲型病毒性肝炎 戊型病毒性肝炎 乙型病毒性肝炎 丙型病毒性肝炎 活动性肺结核 细菌性痢疾 阿米巴痢疾 伤寒 副伤寒 霍乱 梅毒 淋病 艾滋病',
    ),
  },
  {
    title: '（二）皮肤疾病',
    rows: rows(14, '化脓性皮肤病 渗出性皮肤病 手部湿疹 手癣 疥疮 银屑病 带状疱疹'),
  },
  {
    title: '（三）慢性疾病',
    rows: rows(
      21,
      '高血压 冠心病 心律失常 脑卒中 糖尿病 支气管哮喘 慢性支气管炎 慢性肾脏病 甲状腺功能亢进 恶性肿瘤 腰椎间盘突出 类风湿关节炎',
    ),
  },
  {
    title: '（四）精神、神经及感官疾病',
    rows: [
      ...rows(33, '精神分裂症 抑郁症 双相情感障碍 焦虑症 癫痫 癔症 帕金森病 眩晕症 严重失眠 听力障碍 色觉异常'),
      { historyId: 50, name: '嗅觉异常' },
    ],
  },
];

/** A disease that the applicant names; the name stands in the signed document alone. */
export const OTHER_DISEASE = 51;

/** What is declared, in the order of the document, as it is ticked and dated there. */
export function declaredDiseases(
  ticked: ReadonlySet<number>,
  dates: Readonly<Record<number, string>>,
): DeclaredDisease[] {
  return [...ticked]
    .sort((one, other) => one - other)
    .map((historyId) => ({ historyId, checkResult: '', diagnosisDate: dates[historyId] ?? '' }));
}
