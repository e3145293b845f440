import type { Id } from '@core/http/server-reply';

/** The kind of a community that has rules of its own; every other value is an ordinary community. */
export enum CircleType {
  /** "图文问诊室": patients ask by text and pictures, and nobody joins for a year. */
  InquiryRoom = 2,
}

/** What an entry of a conversation carries besides its text. */
export enum AnswerType {
  Diagnosis = 1,
  RecommendedReply = 2,
  InquiryDiagnosis = 3,
  SmartDiagnosis = 4,
  Questionnaire = 5,
  Article = 6,
}

/** The conversation's marks: top and privacy. */
export enum Mark {
  On = 1,
  Off = 2,
}

/** The patient of a conversation, and where it takes place. */
export interface ConversationInquiry {
  patientUserId: Id;
  expertCircleId: Id;
  expertCircleName?: string;
  name?: string;
  /** The doctor's name for the patient. */
  memoName?: string;
  faceUrl?: string;
}

/** A patient's questions in one community with their answers. The pages that show one share and change the same record. */
export interface Conversation {
  questionId: Id;
  expertCircleId: Id;
  patientUserId: Id;
  /** As whom the viewer takes part: "doctor", "patient" or "all". */
  roleType: string;
  /** The viewing doctor's part in the community. */
  identity?: number;
  /** 0: open. */
  state: number;
  circleType?: number;
  privately?: Mark;
  top?: Mark;
  /** 1: the patient has made the conversation private. */
  patientSetPrivately?: number;
  /** The patient's type label in the community: its key and its text. */
  userType?: string;
  typeValue?: string;
  /** Set, be it to the text "0", while follow-ups are free. */
  askFreeTime?: number | string | null;
  freeNewQuestions?: number;
  freeAgainQuestions?: number;
  /** Yuan. */
  extraFeePerQuestion?: number;
  memberExpiredFlag?: boolean;
  inquiry?: ConversationInquiry;
  /** Newest first, as the server sends a page. */
  conversationList?: ConversationEntry[] | null;
  /** Taken over from the newest question. */
  questionFreeType?: number;
  /** The smart diagnosis under way; empty where the next one is to be a new one. */
  messageId?: Id | null;
}

/** Questions and answers are numbered apart. */
export const entryId = ({ type, id }: ConversationEntry): string => `${type}${id}`;

export interface ConversationEntry {
  /** By the patient, by a doctor, or replies that the system suggests to the doctor. */
  type: 'question' | 'answer' | 'bot';
  id: Id;
  questionId?: Id;
  answerId?: Id;
  /** A question in an inquiry room has three parts, joined by "*#*". */
  content?: string;
  imageList?: string[];
  audioFileUrl?: string;
  createTime?: number | string;
  name?: string;
  faceUrl?: string;
  /** Missing for plain text. */
  answerType?: AnswerType;

  /** Of a diagnosis: what the patient has, what is to be done, and the drugs for it. */
  result?: string;
  plan?: string;
  drugInfoList?: DrugInfoItem[];
  /** The smart diagnosis that the entry belongs to. */
  messageReminderId?: Id;

  questionnaireTemplateName?: string;
  questionnaireTemplateId?: Id;
  /** The copy that the patient fills in. */
  questionnaireHistoryId?: Id;
  /** 0: not filled in yet. */
  questionnaireState?: number;

  ecArticleId?: Id;
  articleTitle?: string;

  /** Of a question: the doctor who is to answer. */
  currentDoctorName?: string;
  questionFreeType?: number;
  /** The suggested replies. */
  answerList?: string[];
}

/** A drug that a doctor has recommended. The drugstore sells it, and keeps in the record itself what is to be bought. */
export interface DrugInfoItem {
  showName?: string;
  /** By which the online pharmacy knows it. */
  cnName?: string;
  companyName?: string;
  commodityCode?: Id;
  /** "是": sold over the counter; "否": on prescription only. */
  otc?: string;
  /** Yuan, and how many there are. The first is the one that counts. */
  consultPrice?: { sale_price: number | string; store_num?: number | string }[];
  checked?: boolean;
  /** How many the user wants. */
  inventory?: number;
}
