/*
 * Accepts what users write on medical reports or as comments, and rewards it with points a little
 * later. Both operations end in the same review.
 */
import type { MedicalFeedbackServer } from '../src/common-modules/feedback/medical-feedback.server';
import { type Call, answersFor } from './framework/operation';
import { addPoints } from './points/points-records';

const answer = answersFor<MedicalFeedbackServer>();

/** How long somebody looks at what a user has written, and what it is worth to them. */
const REVIEW = 4000;
const REWARD = 10;

/**
 * The reply does not wait for the points. Blank text also succeeds but earns nothing, and `unref`
 * keeps a pending reward from holding the process open.
 */
function review({ world, account }: Call, text: string) {
  const reward = () => addPoints(world, account.userId, REWARD, '诊疗建议反馈');
  if (text.trim()) setTimeout(reward, REVIEW).unref();
  return { success: true };
}

export const medicalFeedbackOperations = [
  answer('saveFeedbackToMedicalReport', 'POST', 'h', 'medicalFeedback/', ({ feedbackList }, call) =>
    review(call, feedbackList.map(({ editAdvise }) => editAdvise).join('')),
  ),

  answer('saveFeedbackToComments', 'POST', 'h', 'medicalFeedback/', ({ content }, call) => review(call, content)),
];
