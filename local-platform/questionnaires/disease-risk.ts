/*
 * Builds questionnaires on the risk of three kinds of cancer and turns the answers into a degree
 * and advice for each disease asked about. A `Disease` holds its questions and the ids of those on
 * relatives; `treeOf` builds the tree from them, and `riskOf` picks the matching answers by the
 * same ids. The answers come back as a flat list without the questionnaire's id, so `risksBy`
 * tells from the question ids which diseases were meant. Answers are weighed by their wording, so
 * a changed option text needs the same change in `weights`. Nothing is kept between calls.
 */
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

/**
 * Question ids up to 20 ask about the person, those above about relatives; `hasOtherTumour` relies
 * on that border when a disease is added.
 */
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

/** Answers that tell of a risk, and how many ordinary ones each weighs as much as. */
const weights: Record<string, number> = {
  是: 1,
  吸: 1,
  '以前吸，已经戒了': 1,
  每周三次以上: 1,
  '1人': 1,
  '2人及以上': 2,
};

const smoking = one(1, '您吸烟吗？', '不吸', '以前吸，已经戒了', '吸');
const pickled = one(2, '您常吃腌制、烟熏的食物吗？', '很少', '每周一两次', '每周三次以上');

const lung: Disease = {
  name: '肺癌',
  habits: [smoking],
  illness: yesOrNo(11, '慢性支气管炎'),
  relatives: [21, 31],
  advice: [
    '请按年龄参加常规体检。久咳不好、痰中带血时，请就医。',
    '请不要吸烟，远离二手烟，并问一问呼吸科医生需不需要做胸部低剂量CT。',
    '请到呼吸科，由医生决定什么时候做胸部低剂量CT、多久做一次。吸烟的，请现在就戒。',
  ],
};
const bowel: Disease = {
  name: '结直肠癌',
  habits: [pickled],
  illness: yesOrNo(12, '肠息肉'),
  relatives: [22, 32],
  advice: [
    '请按年龄参加肠癌筛查。便血、大便习惯改变或消瘦时，请就医。',
    '请到消化科，由医生决定什么时候做肠镜、多久复查一次。',
    '请尽快到消化科安排肠镜。',
  ],
};
const breast: Disease = {
  name: '乳腺癌',
  habits: [],
  illness: yesOrNo(13, '乳腺结节'),
  relatives: [23, 33],
  advice: [
    '请按年龄参加乳腺筛查。摸到肿块、乳头流液或皮肤凹陷时，请就医。',
    '请到乳腺科，由医生决定从什么时候开始检查、多久查一次。',
    '请尽快到乳腺科安排彩超和钼靶检查。',
  ],
  onlyWomen: true,
};

const questionnaires = [
  { id: 51, name: '常见肿瘤', diseases: [lung, bowel, breast] },
  { id: 52, name: '肺癌', diseases: [lung] },
  { id: 53, name: '肠癌', diseases: [bowel] },
];

/**
 * Only 2 leaves out the questions for women, given as a number or as text. A missing sex keeps
 * them.
 */
const isWoman = (sex: unknown) => String(sex) !== '2';

/** The diseases that this questionnaire asks somebody about. */
const diseasesFor = ({ diseases }: (typeof questionnaires)[number], sex: unknown) =>
  diseases.filter(({ onlyWomen }) => !onlyWomen || isWoman(sex));

/**
 * Habits come first, then all illnesses under one heading, then the relatives behind a yes or no.
 * For questionnaire 52 the ids run 1, 11, 0, 21, 31.
 */
function treeOf(diseases: Disease[]): RiskQuestionItem[] {
  // Place 0 takes the ids for near relatives and 1 those for further ones: 21 and 31 for the lung.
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

/**
 * An answer that is not in the table, such as "不吸" or "否", weighs nothing.
 */
const weightOf = ({ answerName }: RiskAnswerEntry) => weights[answerName ?? ''] ?? 0;

/** Relatives have had a tumour, and none of those that are asked about. */
function hasOtherTumour(answers: RiskAnswerEntry[]): boolean {
  // With "否" to question 0 and no entries on relatives, this list is empty and the result is
  // false. "没有" in all of them means that a tumour was reported but is none of those listed. A
  // single "1人" makes it false again.
  const ofRelatives = answers.filter(({ questionId }) => Number(questionId) > 20);
  return ofRelatives.some(({ answerName }) => answerName === '没有') && !ofRelatives.some(weightOf);
}

/**
 * As the guide below the result explains the degrees: the lowest is for nobody with any sign of a risk, the highest for
 * several at once. Smoking counts twice from the age at which lungs are examined for it.
 */
function riskOf({ name, habits, illness, relatives, advice }: Disease, age: number, answers: RiskAnswerEntry[]) {
  // Only the disease's own answers are weighed, so smoking raises the lung's degree and not the
  // bowel's.
  const own = [...habits, illness].map(({ questionId }) => questionId).concat(relatives);
  const told = answers.filter(({ questionId }) => own.includes(questionId));
  const sum = told.reduce((total, entry) => total + weightOf(entry), 0);
  const smokesInOldAge = age >= 50 && told.some(({ answerName }) => answerName === '吸');
  // A smoker of 55 gets 1 for smoking and 1 for age, hence the highest degree; at 40 it stays at
  // the middle one. Another tumour in the family adds 1 to every disease asked about. The sum is
  // capped at 2, the last place in `degrees` and `advice`.
  const degree = Math.min(2, sum + Number(smokesInOldAge) + Number(hasOtherTumour(answers)));
  return { name, degree: degrees[degree], advice: advice[degree] } satisfies DiseaseRiskItem;
}

export function risksBy(answers: RiskAnswerEntry[], age: number): DiseaseRiskItem[] {
  // The illness question is asked for every disease in a questionnaire, so its id shows which were
  // included. Breast cancer thus drops out where it wasn't asked about.
  const asked = answers.map(({ questionId }) => questionId);
  return [lung, bowel, breast]
    .filter(({ illness }) => asked.includes(illness.questionId))
    .map((disease) => riskOf(disease, age, answers));
}

const answer = answersFor<RiskEvaluationServer>();

export const riskOperations = [
  answer('getDrQuestionnaireListFromApp', 'POST', 'b', 'diseaseRiskQuestion/', () => ({
    records: questionnaires.map(({ id, name }) => ({ id, name })),
  })),

  answer('getQuestionnaireById', 'POST', 'b', 'diseaseRiskQuestion/', ({ questionnaireId, age, sex }) => {
    const questionnaire = findOrRefuse(questionnaires, { id: questionnaireId }, '该问卷已下线');
    // Both limits are excluded. A missing or unreadable age fails the comparisons and is refused,
    // too.
    if (!(age > 0 && age < 130)) throw new Refusal('请检查年龄');
    return { questionList: treeOf(diseasesFor(questionnaire, sex)), age, sex };
  }),

  answer('getDiseaseRiskByAnswer', 'POST', 'b', 'diseaseRiskQuestion/', ({ answers, age, sex }) => {
    // The answers arrive as a JSON text, not as a list.
    const entries: RiskAnswerEntry[] = JSON.parse(answers);
    // What nobody has answered would count as no risk.
    if (!entries.every(({ answerName }) => answerName)) throw new Refusal('请填写完整问卷');
    return { age, sex, diseaseRiskResult: risksBy(entries, Number(age)) };
  }),
];
