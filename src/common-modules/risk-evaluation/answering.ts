import type { RiskAnswerEntry, RiskQuestionItem } from './risk-question';

const isHeading = ({ type, answerList }: RiskQuestionItem) => type === 1 && !answerList;

const isAnswered = (item: RiskQuestionItem) => isHeading(item) || !!item.answer?.trim();

/** What stands below it is asked. */
export const isItemOpen = ({ specialAnswer, answer }: RiskQuestionItem) => !specialAnswer || answer === specialAnswer;

/** Everything that is asked is answered, down to the last item. */
export const isItemComplete = (item: RiskQuestionItem): boolean =>
  isAnswered(item) && (!isItemOpen(item) || (item.children ?? []).every(isItemComplete));

/** The answers as they are sent. What was not asked is "无", whatever had been answered before. */
export const riskAnswers = (items: readonly RiskQuestionItem[]): RiskAnswerEntry[] =>
  items.flatMap((item) => {
    const { specialAnswer, isNotCollection } = item;
    const children = item.children ?? [];
    if (specialAnswer) {
      const questions = children.flatMap((group) => group.children ?? []);
      return questions.map((question) => entryOf(question, isItemOpen(item) ? question.answer : '无'));
    }
    return [...(isNotCollection ? [] : [item]), ...children].map((question) => entryOf(question));
  });

const entryOf = ({ questionId, answer, type }: RiskQuestionItem, answerName = answer): RiskAnswerEntry => ({
  questionId,
  answerName,
  type,
});
