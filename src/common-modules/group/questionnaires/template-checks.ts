import { type QuestionnaireQuestion, QuestionnaireQuestionType } from './questionnaire';

/** What a question still lacks before it can be saved, as the doctor reads it. */
export function whatIsMissing(question: QuestionnaireQuestion, position: number): string | undefined {
  const { questionContent, type, options } = question;
  if (!questionContent || !type) return `请填写或选择第${position}题的的内容和题目的类型`;
  if (!offersOptions(question)) return undefined;
  const isComplete = options?.length && options.every(({ optionContent }) => optionContent);
  return isComplete ? undefined : `请完整输入第${position}题的选项内容`;
}

/** Types come as numbers and as texts. */
export function offersOptions({ type }: QuestionnaireQuestion): boolean {
  return [QuestionnaireQuestionType.SingleChoice, QuestionnaireQuestionType.MultipleChoice].includes(Number(type));
}
