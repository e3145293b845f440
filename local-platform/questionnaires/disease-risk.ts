import type {
  DiseaseRiskItem,
  RiskAnswerEntry,
  RiskQuestionItem,
} from '../../src/common-modules/risk-evaluation/risk-question';
import type { RiskEvaluationServer } from '../../src/common-modules/risk-evaluation/risk-evaluation.server';
import { Refusal, answersFor, findOrRefuse } from '../framework/operation';

const one = (questionId: number, question: string, ...answers: string[]): RiskQuestionItem => ({
  questionId,
  question,
  type: 1,
  answerList: answers.map((answer) => ({ answer })),
});
const yesOrNo = (questionId: number, question: string) => one(questionId, question, '是', '否');
const howMany = (questionId: number, disease: string) => one(questionId, disease, '没有', '1人', '2人及以上');
const heading = (question: string, children: RiskQuestionItem[]): RiskQuestionItem => ({
  question,
  type: 1,
  isNotCollection: true,
  children,
});

interface Disease {
  name: string;
  /** What belongs to this disease alone. */
  habits: RiskQuestionItem[];
  illness: RiskQuestionItem;
  /** Of how many relatives, near and further ones. */
  relatives: [near: number, further: number];
  /** By degree, from the lowest. */
  advice: [string, string, string];
  onlyWomen?: true;
}

/** Each answer that adds to a risk, with its points. */
const points: Record<string, number> = {
  是: 2,
  吸: 2,
  '以前吸，已经戒了': 1,
  每周三次以上: 2,
  每周一两次: 1,
  '1人': 2,
  '2人及以上': 3,
};

const smoking = one(1, '您吸烟吗？', '不吸', '以前吸，已经戒了', '吸');
const pickled = one(2, '您常吃腌制、烟熏的食物吗？', '很少', '每周一两次', '每周三次以上');

const lung: Disease = {
  name: '肺癌',
  habits: [smoking],
  illness: yesOrNo(11, '慢性支气管炎'),
  relatives: [21, 31],
  advice: [
    '按年龄参加常规体检就好。',
    '建议每两年做一次胸部低剂量CT，同时远离二手烟。',
    '建议每年做一次胸部低剂量CT，具体时间请听呼吸科医生的意见。',
  ],
};
const bowel: Disease = {
  name: '结直肠癌',
  habits: [pickled],
  illness: yesOrNo(12, '肠息肉'),
  relatives: [22, 32],
  advice: [
    '50岁以后每年做一次大便隐血检查就好。',
    '建议每年做一次大便隐血检查。得过肠息肉的，请问消化科医生多久复查一次肠镜。',
    '建议请消化科医生安排一次肠镜。',
  ],
};
const breast: Disease = {
  name: '乳腺癌',
  habits: [],
  illness: yesOrNo(13, '乳腺结节'),
  relatives: [23, 33],
  advice: [
    '每月自己检查一次，按年龄参加常规体检就好。',
    '建议每年做一次乳腺彩超。',
    '建议请乳腺科医生安排彩超和钼靶检查。',
  ],
  onlyWomen: true,
};

const questionnaires = [
  { id: 51, name: '常见肿瘤', diseases: [lung, bowel, breast] },
  { id: 52, name: '肺癌', diseases: [lung] },
  { id: 53, name: '肠癌', diseases: [bowel] },
];

const isWoman = (sex: unknown) => String(sex) !== '2';

/** The diseases that this questionnaire asks somebody about. */
const diseasesFor = ({ diseases }: (typeof questionnaires)[number], sex: unknown) =>
  diseases.filter(({ onlyWomen }) => !onlyWomen || isWoman(sex));

function treeOf(diseases: Disease[]): RiskQuestionItem[] {
  const relatives = (place: 0 | 1) => diseases.map((disease) => howMany(disease.relatives[place], disease.name));
  return [
    ...diseases.flatMap(({ habits }) => habits),
    heading(
      '您是否患有以下疾病：',
      diseases.map(({ illness }) => illness),
    ),
    {
      ...yesOrNo(0, '您的一级或二级亲属是否曾患恶性肿瘤？（若是则填写下面两个问题；若否则结束）'),
      specialAnswer: '是',
      isNotCollection: true,
      children: [
        heading('在您的一级亲属中（包括父母、子女、兄弟姐妹），有几个人曾得过下列癌症？', relatives(0)),
        heading(
          '在您的二级亲属中（包括爷爷、奶奶、外公、外婆、叔叔、姑姑、阿姨、舅舅），有几个人曾得过下列癌症？',
          relatives(1),
        ),
      ],
    },
  ];
}

const degrees = ['一般风险', '中等风险', '高危风险'];

function riskOf({ name, habits, illness, relatives, advice }: Disease, age: number, answers: RiskAnswerEntry[]) {
  const own = [...habits, illness].map(({ questionId }) => questionId).concat(relatives);
  const sum = answers
    .filter(({ questionId }) => own.includes(questionId))
    .reduce((total, { answerName }) => total + (points[answerName ?? ''] ?? 0), age >= 50 ? 1 : 0);
  const degree = sum >= 5 ? 2 : sum >= 3 ? 1 : 0;
  return { name, degree: degrees[degree], advice: advice[degree] } satisfies DiseaseRiskItem;
}

const answer = answersFor<RiskEvaluationServer>();

export const riskOperations = [
  answer('getDrQuestionnaireListFromApp', 'POST', 'b', 'diseaseRiskQuestion/', () => ({
    records: questionnaires.map(({ id, name }) => ({ id, name })),
  })),

  answer('getQuestionnaireById', 'POST', 'b', 'diseaseRiskQuestion/', ({ questionnaireId, age, sex }) => {
    const questionnaire = findOrRefuse(questionnaires, { id: questionnaireId }, '该问卷已下线');
    if (!(age > 0 && age < 130)) throw new Refusal('请检查年龄');
    return { questionList: treeOf(diseasesFor(questionnaire, sex)), age, sex };
  }),

  answer('getDiseaseRiskByAnswer', 'POST', 'b', 'diseaseRiskQuestion/', ({ answers, age, sex }) => {
    const entries: RiskAnswerEntry[] = JSON.parse(answers);
    // What nobody has answered would count as no risk.
    if (!entries.every(({ answerName }) => answerName)) throw new Refusal('请填写完整问卷');
    const asked = entries.map(({ questionId }) => questionId);
    const diseases = [lung, bowel, breast].filter(({ illness }) => asked.includes(illness.questionId));
    return { age, sex, diseaseRiskResult: diseases.map((disease) => riskOf(disease, age, entries)) };
  }),
];
