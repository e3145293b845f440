import type { Id, ServerReply } from '@core/http/server-reply';

/** A reply whose success is told by `code`, too. */
export type CodedReply<T = unknown> = ServerReply<T> & { code: number };

export interface ConversationQuery {
  conversationId?: Id;
  circleId?: Id;
  /** The patient whose conversation in the community is wanted. */
  currentUserId?: Id;
  pageNum: number;
  pageSize: number;
}

export interface Answer {
  questionId: Id;
  answerContent: string | null;
  audioFileUrl?: string | null;
  /** Addresses, joined by ",". */
  imageList?: string;
}

/** A phrase that a doctor uses often. */
export interface CommonPhrase {
  commonLanguageId?: Id;
  content: string;
}

/** A kind of patient, as a community labels them. */
export interface UserType {
  dicKey: string;
  dicValue: string;
}

/** A conversation that a search has found. */
export interface FoundConversation {
  conversationId: Id;
  patientName: string;
  patientFaceUrl?: string;
  questionContent: string;
}
