/*
 * Turns a submitted answer sheet into lookups by question id: option ids give the chosen
 * positions, the JSON text gives what was filled in, and both are parsed once, on construction.
 */
import type { AnswerSheet } from '../../src/common-modules/health-management/modules/health-evaluation/answer-sheet';
import type { Id } from '../../src/core/http/server-reply';

/** What somebody has answered, by the questions' ids. */
export class Answers {
  private readonly ids: number[];
  private readonly written: Map<number, string | number>;

  constructor({ answerIds, answerContent }: AnswerSheet) {
    this.ids = answerIds.split(',').map(Number);
    const written: { questionId: Id; answerContent: string | number }[] = JSON.parse(answerContent);
    this.written = new Map(written.map((item) => [Number(item.questionId), item.answerContent]));
  }

  /** The positions of the chosen options, counted from 1. */
  chosen(questionId: number): number[] {
    // Id 702 belongs to question 7, as 702 / 100 rounds down to 7, and 702 % 100 gives option 2.
    return this.ids.filter((id) => Math.floor(id / 100) === questionId).map((id) => id % 100);
  }

  isAnswered(questionId: number): boolean {
    return this.chosen(questionId).length > 0 || this.written.has(questionId);
  }

  has(questionId: number, option: number): boolean {
    return this.chosen(questionId).includes(option);
  }

  number(questionId: number): number {
    // NaN when nothing was written, which fails the age, height and weight checks in assessBase.
    return Number(this.written.get(questionId));
  }

  text(questionId: number): string {
    return String(this.written.get(questionId) ?? '');
  }
}
