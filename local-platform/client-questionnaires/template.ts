/*
 * Builds questionnaire templates in the client's format and reads answers back as text. Questions
 * are made first, with choose adding options on top of ask, and template then files them under
 * numbered sections. Option and section ids are computed from the ids given, so the same
 * definition yields the same ids again. What a question or option brings about travels as a JSON
 * string, which is empty when there is nothing to say.
 */
import {
  QuestionType,
  type Relation,
  type TemplateOption,
  type TemplateQuestion,
  type UnansweredContent,
} from '../../src/common-modules/common-questionnaire/questionnaire/template';
import type { HmModuleType } from '../../src/shared/questionnaires/questionnaire-enums';

type Question = NonNullable<UnansweredContent['questionList']>[number];

export interface ClientTemplate {
  id: number;
  name: string;
  hmModuleType?: HmModuleType;
  content: { summaryList: { summaryId: number; summaryName: string }[]; questionList: Question[] };
}

type More = Partial<Question> & { relation?: Relation };

/** A question that is asked, and has to be answered, unless it says otherwise. */
export function ask(
  questionId: number,
  questionType: QuestionType,
  questionContent: string,
  more: More = {},
): Question {
  const { relation, ...fields } = more;
  const relationQuestionJson = relation ? JSON.stringify(relation) : '';
  // The extra fields come last so that they override the defaults: with hidden and optional both
  // spread in, isShow and isRequired end up as '0'.
  return { questionId, questionType, questionContent, isShow: '1', isRequired: '1', relationQuestionJson, ...fields };
}

/** Texts, or texts with what they bring about. Ids follow from the question's. */
export function choose(
  questionId: number,
  type: QuestionType,
  content: string,
  options: (string | [text: string, more: Relation & Pick<TemplateOption, 'uniqueness'>])[],
  more: More = {},
): Question {
  return ask(questionId, type, content, {
    options: options.map((option, index) => {
      // A plain text counts as a pair with nothing attached. Taking uniqueness out leaves only the
      // relation, so an option that has nothing but uniqueness gets an empty relation string.
      const [optionContent, { uniqueness = 0, ...relation }] = typeof option === 'string' ? [option, {}] : option;
      const relationQuestionJson = Object.keys(relation).length ? JSON.stringify(relation) : '';
      // The third option of question 1021 gets 1021 * 100 + 2 + 1 = 102103. A 101st option would
      // take the first id of question 1022. Reordering options changes their ids, and with them
      // what stored answers mean.
      return { optionId: questionId * 100 + index + 1, optionContent, uniqueness, relationQuestionJson };
    }),
    ...more,
  });
}

export const single = (questionId: number, content: string, options: Parameters<typeof choose>[3], more?: More) =>
  choose(questionId, QuestionType.SingleChoice, content, options, more);

/** Asked once another answer brings it up. */
export const hidden = { isShow: '0' } as const;
export const optional = { isRequired: '0' } as const;

/** Its sections with their questions, in order. */
export function template(
  id: number,
  name: string,
  sections: Record<string, Question[]>,
  hmModuleType?: HmModuleType,
): ClientTemplate {
  // Object.keys puts names that are whole numbers first, so section names must be words to keep
  // their written order. Both lists below number sections by position: template 101 starts at
  // 1010, and an eleventh section would reach 1020, the first of template 102.
  const names = Object.keys(sections);
  return {
    id,
    name,
    hmModuleType,
    content: {
      summaryList: names.map((summaryName, index) => ({ summaryId: id * 10 + index, summaryName })),
      questionList: names.flatMap((section, index) =>
        sections[section].map((question) => ({ ...question, summaryId: id * 10 + index })),
      ),
    },
  };
}

/** The words behind an answer, for whoever reads it later. */
export function answerText(
  { options }: Pick<TemplateQuestion, 'options'>,
  optionId = '',
  textAnswer: unknown = '',
): string {
  // Several choices arrive as one string, such as "102301,102303". Ids are compared as strings,
  // whole, so 10230 does not match 102301.
  const chosen = optionId.split(',');
  const texts = options?.filter((option) => chosen.includes(String(option.optionId)));
  // Chosen texts come in the order of the template, not of the answer. Without a matching option
  // the free text is used.
  return texts?.length ? texts.map(({ optionContent }) => optionContent).join('、') : String(textAnswer);
}
