import { type AnswerEntry, type TemplateQuestion, relationOf } from '../../../../questionnaire/template';

/**
 * A resident's basic information, such as name and identity number, out of the answers: by the names that the template
 * gives.
 */
export function baseInformationOf(
  questions: TemplateQuestion[],
  entries: AnswerEntry[],
): Record<string, string | number> {
  const columns = questions.flatMap((question) => {
    const { baseInfoColumn } = relationOf(question);
    const entry = baseInfoColumn && entries.find(({ questionId }) => questionId === question.questionId);
    return entry ? [[baseInfoColumn, entry.textAnswer || entry.optionId] as const] : [];
  });
  return Object.fromEntries(columns.filter(([, value]) => value !== undefined)) as Record<string, string | number>;
}
