import type { QuestionnaireQuestion } from '../../src/common-modules/health-questionnaire/questionnaire';
import { OptionType } from '../../src/shared/questionnaires/questionnaire-enums';

/** An option: its text, or its text with the questions that follow from it. One that begins with "没有" is chosen alone. */
type Option = string | [text: string, ...following: QuestionnaireQuestion[]];

/** The ids of options go on from that of their question. */
const choice = (optionType: OptionType, questionId: number, questionName: string, options: Option[]) => ({
  questionId,
  questionName,
  optionType,
  options: options.map((option, index) => {
    const [optionName, ...childrenQuestion] = typeof option === 'string' ? [option] : option;
    const uniqueness = optionName.startsWith('没有') ? 1 : 0;
    return { optionId: questionId * 10 + index + 1, optionName, uniqueness, childrenQuestion };
  }),
});
/** One of the options. */
export const one = (id: number, name: string, ...options: Option[]) => choice(OptionType.One, id, name, options);
/** Any of the options. */
export const any = (id: number, name: string, ...options: Option[]) => choice(OptionType.Any, id, name, options);
/** What is typed may have a unit behind it. */
export const text = (questionId: number, questionName: string, optionName?: string) => ({
  questionId,
  questionName,
  optionName,
  optionType: OptionType.Text,
});
