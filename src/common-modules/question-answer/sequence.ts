import type { Id } from '@core/http/server-reply';
import type { PossibleDisease, StepAnswers } from './question-answer.server';

/** Where the user has begun, and "关闭" leads back to from every page. */
interface SequenceStart {
  /** A page of this feature. */
  backPage?: string;
  /** The address of any other page, which comes first. */
  closePage?: string;
}

export const sequenceStart = ({ backPage, closePage }: SequenceStart = {}): string =>
  closePage || `question-answer/${backPage || 'question-answer-welcome'}`;

/** What a step is opened with. */
export interface StepParams extends SequenceStart {
  submitData?: StepAnswers;
  /** The dialogue has begun. */
  sessionResultId?: Id;
  /** The page before has begun it. */
  firstPage?: boolean;
  /** What the user has said already, for the first page. */
  content?: string;
}

/** What the pages about possible diseases are opened with. */
export interface DiseaseParams extends SequenceStart {
  data: PossibleDisease[];
}
