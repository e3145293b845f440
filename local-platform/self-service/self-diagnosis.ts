/*
 * Leads a dialogue from a free description to a list of possible diseases or to advice to see a
 * doctor. The session's answers are the state of the dialogue: nextQuestions runs through its
 * checks from the top at each step and returns at the first one that lacks an answer or ends the
 * talk. The order of the checks therefore is the order of the questions, with referrals and
 * dangers before any score. The other operations mark complaints in a text and look up treatment
 * and tests for a disease.
 */
import type {
  PossibleDisease,
  QuestionAnswerServer,
  SelfDiagnosisQuestion,
} from '../../src/common-modules/question-answer/question-answer.server';
import { reportDefinitions } from '../dictionary/examinations';
import { answersFor, required } from '../framework/operation';
import { type Pressure, isTooHigh, isTooLow, pressureIn } from '../dangers/values';
import { currentHealth } from '../health-record/current-health';
import { ownRecordOf } from '../health-record/record';
import type { Account } from '../people/accounts';
import { findKnowledge, knowledge } from '../pelkin/knowledge';
import {
  type Complaint,
  FOR_CHILD,
  NO_DANGER,
  OTHER,
  type Owner,
  UNKNOWN,
  complaintIn,
  complaints,
  dangersOf,
  emergencyIn,
  mayBeChild,
  referralFor,
  referralForDangers,
} from './complaints';
import { type SessionAnswers, noteAnswers } from './sessions';

const answer = answersFor<QuestionAnswerServer>();

/**
 * These get level 4 in the result, all others level 2. The names must be spelt as in the scores.
 */
const highRisk = ['高血压', '2型糖尿病', '低血糖', '慢性肾脏病', '甲状腺功能亢进'];

/** What the way somebody lives speaks for, in per cent. */
const habits: [poor: string, disease: string, score: number][] = [
  ['睡眠欠佳', '失眠', 48],
  ['胃口欠佳', '慢性胃炎', 32.5],
  ['情绪欠佳', '失眠', 30],
];

/**
 * The question is shown unless the caller overrides hide with '1'. Options may be left out where
 * the user types the answer.
 */
const ask = (layout_type: string, qid: string, name: string, options: string[] = []): SelfDiagnosisQuestion => ({
  layout_type,
  qid,
  name,
  hide: '0',
  options: options.map((option) => ({ name: option })),
});

const result = (display_msg: string, result_list: PossibleDisease[] = []): SelfDiagnosisQuestion[] => [
  { ...ask('4', 'result', ''), display_msg, result_list },
];

function aboutUser({ sex }: Partial<Account>): SelfDiagnosisQuestion[] {
  // The question about pregnancy is sent to men as well, but hidden, going by the sex in the
  // account.
  return [
    ask('3', 'described', '您哪里不舒服？'),
    { ...ask('1', 'sex', '您的性别', ['男', '女']), selected: sex },
    { ...ask('1', 'pregnant', '您是孕妇，或者可能怀孕了吗？', ['是', '不是']), hide: sex === '男' ? '1' : '0' },
  ];
}

function aboutComplaint(complaint: Complaint): SelfDiagnosisQuestion[] {
  const { name, question, kinds, withPressure } = complaint;
  return [
    ask('2', 'danger', `关于${name}，您有没有下面的情况？（可多选）`, dangersOf(complaint)),
    ask(
      '1',
      'kind',
      question,
      kinds.map((kind) => kind.answer),
    ),
    ask('11', 'worse', '什么时候会加重？', ['活动以后', '吃饭以后', '夜里']),
    ...(withPressure ? [ask('1', 'measured', '这几天量过血压吗？', ['量过', '没有'])] : []),
  ];
}

/** By the disease's name. */
function scores(complaint: Complaint, answers: SessionAnswers, pressure?: Pressure): Record<string, number> {
  // An answer that fits no kind counts as the first kind, so there is always a set of scores to
  // begin with, provided the complaint has a kind at all.
  const kind = complaint.kinds.find((item) => item.answer === answers.get('kind')) ?? complaint.kinds[0];
  // A copy, because the lines below add and delete scores, and the complaint's own table serves
  // all sessions.
  const found = { ...kind.diseases };
  for (const [poor, disease, score] of habits) {
    // The higher score stays and nothing is added up: 睡眠欠佳 and 情绪欠佳 together give 失眠 48, not 78. A
    // disease that the complaint does not mention comes in with the habit's score.
    if (answers.get('habits')?.includes(poor)) found[disease] = Math.max(found[disease] ?? 0, score);
  }
  if (!pressure) return found;
  const { systolic, diastolic } = pressure;
  // One value is enough to be high, but both must be low to rule it out. 150/80 gives 88 per cent;
  // 120/80 removes the disease; 135/80 does neither and leaves the score of the complaint.
  if (systolic >= 140 || diastolic >= 90) found['高血压'] = 88;
  // What has been measured counts for more than what the complaint is like.
  else if (systolic < 130 && diastolic < 85) delete found['高血压'];
  return found;
}

function possible([name, score]: [name: string, score: number]): PossibleDisease {
  // Each disease that can be scored needs an entry of this exact name in the knowledge base,
  // otherwise taking the id from undefined throws.
  const { id } = knowledge.find((entry) => entry.type === 'disease' && entry.name === name)!;
  return { name, score: `${score}%`, level: highRisk.includes(name) ? 4 : 2, tavimo_disease_id: id };
}

/** The questions of the next step, for the owner of this account; in the end the result. */
export function nextQuestions(
  answers: SessionAnswers,
  account: Partial<Account> = {},
  health?: Owner,
): SelfDiagnosisQuestion[] {
  if (!answers.has('described')) return aboutUser(account);
  // What makes it worse stays out of complained. Its options are fixed phrases and would otherwise
  // count as the user's own words when a complaint or a child is looked for.
  const complained = ['described', 'complaint'].map((qid) => answers.get(qid) ?? '').join(' ');
  const said = `${complained} ${answers.get('worse') ?? ''}`;
  // An emergency skips the question about a child and goes straight on to the referral.
  if (!emergencyIn(said) && mayBeChild(complained) && !answers.has('child')) {
    return [ask('1', 'child', FOR_CHILD.question, [FOR_CHILD.yes, FOR_CHILD.no])];
  }
  // Turns the two choices into words, because referralFor takes one text and not the single
  // answers.
  const who = [
    answers.get('pregnant') === '是' ? '怀孕' : '',
    answers.get('child') === FOR_CHILD.yes ? '孩子' : '',
  ].join(' ');
  // Who answers as a woman on a man's phone asks for somebody else.
  const referral = referralFor(`${said} ${who}`, answers.get('sex') === account.sex ? health : undefined);
  if (referral) return result(`${referral.advice}\n\n就诊科室：${referral.department}`);

  const complaint = complaintIn(complained);
  if (!complaint) {
    // The list of complaints is offered once. If the choice leads to no complaint either, the
    // dialogue ends here instead of asking again.
    if (answers.has('complaint')) return result(UNKNOWN);
    const names = complaints.map(({ name }) => name);
    return [ask('1', 'complaint', '您最不舒服的是哪一种情况？', [...names, OTHER])];
  }

  const dangers = answers.get('danger');
  // An empty answer counts as none, so the questions come again until a danger or NO_DANGER is
  // chosen.
  if (!dangers) return aboutComplaint(complaint);
  if (dangers !== NO_DANGER) return result(referralForDangers(dangers).advice);
  // Whoever has chosen a complaint has written something else before, and nobody has understood it.
  if (answers.has('complaint')) return result(UNKNOWN);

  const wasMeasured = answers.get('measured') === '量过';
  const pressure = pressureIn(answers.get('pressure') ?? '');
  // Whoever has measured does not get past this step without a pressure that can be read, even if
  // the habits are already answered. Whoever has not measured needs the habits alone, and no
  // pressure enters the scores.
  if (!answers.has('habits') || (wasMeasured && !pressure)) {
    const again = answers.has('pressure') ? '没有看懂您填的血压，请用数字再填一次，例如120和80。' : '';
    const state = ask('12', 'habits', '您最近的状况怎么样？', ['睡眠', '胃口', '情绪']);
    return wasMeasured ? [ask('5', 'pressure', `${again}最近一次的血压是多少？`), state] : [state];
  }
  // Both limits are checked before the scores, so a dangerous pressure gives urgent advice and no
  // list of diseases.
  if (pressure && isTooHigh(pressure)) {
    return result('您的血压非常高。请立即到急诊科就诊；伴有胸痛、剧烈头痛或说话不清时，请拨打120。');
  }
  if (pressure && isTooLow(pressure)) {
    return result(
      '您的血压太低了。请马上躺下，并联系医生或到急诊科就诊；站不住、出冷汗、意识模糊或晕倒时，请拨打120。',
    );
  }
  const found = Object.entries(scores(complaint, answers, pressure)).sort(([, one], [, other]) => other - one);
  return result('', found.map(possible));
}

/** The description with all complaints in it marked. */
function marked(text: string): string {
  // One pattern from all complaints. Where two could match at the same place, the one that comes
  // first in complaints wins.
  const words = new RegExp(complaints.map((complaint) => complaint.words.source).join('|'), 'g');
  // The ampersand goes first; the other way round, the & of a fresh &lt; would be replaced again.
  // Both come before the font tags are put in, which would otherwise be turned into text
  // themselves.
  const typed = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return `<p>${typed.replace(words, (word) => `<font color="#c8372d">${word}</font>`)}</p>`;
}

/** Of what the bot knows about a disease. */
const sectionsOf = (diseaseId: number | string, headings: string[]) =>
  (findKnowledge('disease', diseaseId)?.sections ?? [])
    .filter(([heading]) => headings.includes(heading))
    .map(([fieldName, content]) => ({ fieldName, content: String(content) }));

/** Every lab value and examination with the sheet that it is on, long names first: they may hold shorter ones. */
const sheets = reportDefinitions
  .flatMap(({ reportId: id, reportName: name, indexes }) =>
    [name, ...indexes.map(({ indexName }) => indexName)].map((word) => ({ word, sheet: { id, name } })),
  )
  .sort((one, other) => other.word.length - one.word.length);

/** The sheets with what a doctor looks at for this disease. */
function testsFor(diseaseId: number | string) {
  let looked = String(sectionsOf(diseaseId, ['相关检查'])[0]?.content);
  // The left side is read before the assignment, so this compares the text before and after the
  // word is cut out. A word that is found is gone for the shorter ones after it: once ABC is
  // removed, AB no longer matches there. This relies on the order of sheets.
  const found = sheets.filter(({ word }) => looked !== (looked = looked.replaceAll(word, '')));
  // Several values from one sheet give that sheet once, and sheets without an entry in the
  // knowledge base are left out.
  return [...new Map(found.map(({ sheet }) => [sheet.id, sheet])).values()].filter(({ id }) =>
    findKnowledge('med_lab_science', id),
  );
}

export const selfDiagnosisOperations = [
  answer('nextQueQuestion', 'PUT', 'b', 'queQuestion/', (step, call) => {
    // The answers must be noted first, as the next question depends on them and on what going back
    // has removed.
    const answers = noteAnswers(step, step.queList, call);
    return { result: nextQuestions(answers, call.account, currentHealth(ownRecordOf(call))) };
  }),

  answer('getTipSymptomDescAnon', 'PUT', 'b', 'queQuestion/', ({ symptomDesc }) => ({ result: marked(symptomDesc) })),

  answer('getDiseaseTreatment', 'GET', 'q', 'disease/read/', (params) => ({
    detail: sectionsOf(required(params, 'id'), ['处理方法', '治疗与用药', '日常管理', '何时就医']),
  })),

  answer('getMedLabScienceByDiseaseId', 'GET', 'q', 'medLabScience/', (params) =>
    testsFor(required(params, 'diseaseId')),
  ),
];
