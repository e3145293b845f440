/*
 * Serves the questions of the assessments, scores the sheets sent in and keeps the reports by
 * user. A sheet is wrapped in Answers, checked for completeness and then scored; a refusal on the
 * way leaves nothing stored. Reports are appended in the order taken, so a user's last one is the
 * latest. The plan operations build on it through latestReport, and a depth assessment takes over
 * the body figures of the report before it.
 */
import type { AnswerSheet } from '../../src/common-modules/health-management/modules/health-evaluation/answer-sheet';
import type {
  HealthEvaluationServer,
  UserAssessmentRecord,
} from '../../src/common-modules/health-management/modules/health-evaluation/health-evaluation.server';
import type { AssessmentReport, OfferedAssessment } from '../../src/shared/health-plan/assessment';
import { daysAgo, today } from '../framework/days';
import { type Call, Refusal, answersFor, findOrRefuse } from '../framework/operation';
import { worldPart } from '../framework/world';
import { Answers } from './answers';
import { assessBase, assessDepth } from './assess';
import {
  baseAssessment,
  baseQuestions,
  depthQuestions,
  dietAssessment,
  exerciseAssessment,
  sleepAssessment,
} from './questions';

interface Taken {
  id: number;
  userId: number;
  assessment: OfferedAssessment;
  report: AssessmentReport;
}

const depthAssessments = [sleepAssessment, dietAssessment, exerciseAssessment];

/** Oldest first. */
const taken = worldPart((world): Taken[] => {
  const day = daysAgo(3);
  // Scored by the same code as a user's sheet: BMI is 72 / 1.7² = 24.9, and the body's age is 71,
  // which is 68 plus 2 for little activity (702) and 1 for sweets (902).
  const answers = new Answers({
    answerIds: '101,501,702,802,902,903',
    answerContent: JSON.stringify([
      { questionId: 2, answerContent: 68 },
      { questionId: 3, answerContent: 170 },
      { questionId: 4, answerContent: 72 },
    ]),
  });
  const report = asReport(assessBase(answers), `${day} 19:20:00`);
  return [{ id: world.newId(), userId: 1001, assessment: baseAssessment, report }];
});

/**
 * Moves the two texts into assessmentResult, where asRecord later finds the day, and keeps the
 * other figures at the top level.
 */
function asReport(
  { resultAdvise, resultInfo, ...report }: ReturnType<typeof assessBase>,
  createTime: string,
): AssessmentReport {
  return { ...report, baseAssessment, assessmentResult: { createTime, resultAdvise, resultInfo } };
}

/**
 * The filter makes a new array, so a caller may reverse it without disturbing the stored order.
 */
const ownAssessments = ({ world, account }: Call) => taken(world).filter(({ userId }) => userId === account.userId);

/**
 * The latest of any kind: after a depth assessment its plans replace those of the base one.
 */
export const latestReport = (call: Call): AssessmentReport | undefined => ownAssessments(call).at(-1)?.report;

function keep(call: Call, assessment: OfferedAssessment, result: ReturnType<typeof assessBase>): void {
  const { world, account } = call;
  const createTime = `${today(world)} ${new Date().toTimeString().slice(0, 8)}`;
  const report = asReport(result, createTime);
  taken(world).push({ id: world.newId(), userId: account.userId, assessment, report });
}

/** Whoever says to smoke has to say how much. */
function checkComplete(questionIds: number[], answers: Answers): void {
  // Question 6 may stay open unless option 3 of question 5 was chosen.
  const isOptional = (id: number) => id === 6 && !answers.has(5, 3);
  if (!questionIds.every((id) => answers.isAnswered(id) || isOptional(id))) throw new Refusal('请完整填写');
}

const idsOf = (questions: { questionId: string | number }[]) => questions.map(({ questionId }) => Number(questionId));

const answer = answersFor<HealthEvaluationServer>();

export const assessmentOperations = [
  answer('getBaseAssessmentQuestions', 'POST', 'o', 'hmAssessmentQuestion/', () => baseQuestions),

  answer('getDepthAssessmentQuestions', 'POST', 'o', 'hmAssessmentQuestion/', ({ assessmentId }) =>
    questionsOf(assessmentId),
  ),

  answer('saveBaseAssessment', 'POST', 'o', 'hmUserAssessment/', (sheet: AnswerSheet, call) => {
    const answers = new Answers(sheet);
    checkComplete(idsOf(baseQuestions), answers);
    keep(call, baseAssessment, assessBase(answers));
  }),

  answer('saveDepthAssessment', 'POST', 'o', 'hmUserAssessment/', ({ assessmentId, ...sheet }, call) => {
    // An unknown id is refused here, before any scoring looks it up in the depth tables.
    const ids = idsOf(questionsOf(assessmentId));
    const answers = new Answers(sheet);
    checkComplete(ids, answers);
    const assessment = findOrRefuse(depthAssessments, { assessmentId });
    // latestReport is evaluated before keep appends, so it gives the report before this one.
    keep(call, assessment, assessDepth(Number(assessmentId), answers, latestReport(call)));
  }),

  answer('getUserAssessmentRecord', 'POST', 'o', 'hmUserAssessment/', (_params, call) => ({
    data: ownAssessments(call).reverse().map(asRecord),
  })),

  answer('getUserAssessmentDetail', 'POST', 'o', 'hmUserAssessment/', ({ id }, call) => {
    const own = ownAssessments(call);
    // The id is tried as that of an assessment first (12 gives the latest diet report) and only
    // then as that of a single record, so the two ranges of ids must not overlap.
    const latestOfKind = own.filter(({ assessment }) => String(assessment.assessmentId) === String(id)).at(-1);
    return (latestOfKind ?? findOrRefuse(own, { id }, '该评测报告不存在')).report;
  }),
];

function questionsOf(assessmentId: string | number) {
  const questions = depthQuestions.get(Number(assessmentId));
  if (!questions) throw new Refusal('该评测已下线');
  return questions;
}

/** Who takes an assessment several times tells the reports by their days. */
function asRecord({ id, assessment, report }: Taken): UserAssessmentRecord {
  // Number drops the leading zero, so month 05 is shown as 5.
  const [, month, day] = report.assessmentResult!.createTime!.slice(0, 10).split('-').map(Number);
  return {
    id,
    assessmentType: assessment.type,
    hmAssessmentInfo: { name: `${assessment.name}（${month}月${day}日）` },
  };
}
