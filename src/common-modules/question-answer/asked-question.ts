import type { SelfDiagnosisQuestion } from './question-answer.server';

/** Chosen among the options of a question that also takes words of the user's own. Never shown, never sent. */
export const OTHER_OPTION = '\u0000other';

interface Option {
  name: string;
  /** Good, and poor. */
  type0?: boolean;
  type1?: boolean;
}

/**
 * A question with what the user has answered so far. The layouts:
 *
 *     1   one of the options; every code that is not listed here is the same
 *     2   several of them
 *     3   a text
 *     5   blood pressure
 *     11  one of the options, or words of the user's own
 *     12  good or poor, for each option
 */
export interface AskedQuestion extends SelfDiagnosisQuestion {
  options?: Option[] | null;
  answer: string;
  isIncomplete: boolean;
  /** Of layout 2, in the order in which they were chosen. */
  multiData: string[];
  pressureHigh: string;
  pressureLow: string;
  otherOptionData: string;
}

/** A text is asked for once; what the user has said already stands in it. */
export function askedQuestion(question: SelfDiagnosisQuestion, content?: string): AskedQuestion {
  return {
    ...question,
    answer: (question.layout_type === '3' && content) || question.selected || '',
    isIncomplete: false,
    multiData: [],
    pressureHigh: '',
    pressureLow: '',
    otherOptionData: '',
  };
}

export const isShown = ({ hide }: SelfDiagnosisQuestion) => hide === '0';

/** The answer as it is sent; nothing while the question is not complete. */
export function answerTo(question: AskedQuestion): string | undefined {
  const { answer, multiData, pressureHigh, pressureLow, otherOptionData, options } = question;
  switch (question.layout_type) {
    case '2':
      return multiData.join(',') || undefined;
    case '3':
      return answer.trim() ? answer : undefined;
    case '5':
      return pressureHigh && pressureLow ? `${pressureHigh},${pressureLow}` : undefined;
    case '11':
      return answer === OTHER_OPTION ? otherOptionData || undefined : answer;
    case '12': {
      const marked = (options ?? []).filter(({ type0, type1 }) => type0 || type1);
      return marked.map(({ name, type0 }) => name + (type0 ? '良好' : '欠佳')).join(',') || undefined;
    }
    default:
      return answer || undefined;
  }
}

/** Whoever is asked as a man is not asked about a pregnancy. */
export function chooseAnswer(question: AskedQuestion, name: string, all: AskedQuestion[]): void {
  question.answer = name;
  if (question.layout_type === '2') {
    const { multiData } = question;
    question.multiData = multiData.includes(name) ? multiData.filter((other) => other !== name) : [...multiData, name];
  }
  if (name !== '男' && name !== '女') return;
  for (const other of all) if (other.name?.includes('孕妇')) other.hide = name === '男' ? '1' : '0';
}

/** A second tap takes the mark away. */
export function rate(option: Option, mark: 'type0' | 'type1'): void {
  const isMarked = !option[mark];
  option.type0 = option.type1 = false;
  option[mark] = isMarked;
}
