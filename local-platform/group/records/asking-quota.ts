import type { Call } from '../../framework/operation';
import type { Community } from './communities';
import { type Talk, questionsIn, talks } from './conversations';

/** What the user has written in a community. */
export const ownTalk = ({ world, account }: Call, expertCircleId: number) =>
  talks(world).find((talk) => talk.circleId === expertCircleId && talk.patientUserId === account.userId);

/**
 * On what terms a patient may ask next. Every question brings some free follow-ups, and the doctor may give more; they are
 * used up before the questions that the membership includes.
 */
export function quotaOf(community: Community, talk?: Talk) {
  const { askAgainTime, freeQuestionNumber, extraFeePerQuestion } = community;
  const asked = talk ? questionsIn(talk).length : 0;
  const freeAgainQuestions = asked ? talk!.freeAgainQuestions : 0;
  return {
    askFreeTime: freeAgainQuestions ? `${askAgainTime}小时` : '',
    freeAgainQuestions,
    freeNewQuestions: Math.max(0, freeQuestionNumber - (asked - (talk?.followUps ?? 0))),
    extraFeePerQuestion,
  };
}

/** Takes the question that is about to be asked from what is free. */
export function useQuota({ askAgainNumber }: Community, talk: Talk) {
  if (talk.entries.length && talk.freeAgainQuestions) {
    talk.freeAgainQuestions--;
    talk.followUps = (talk.followUps ?? 0) + 1;
  } else {
    talk.freeAgainQuestions = askAgainNumber;
  }
}
