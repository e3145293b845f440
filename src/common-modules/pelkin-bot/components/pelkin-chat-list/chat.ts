import type { BotAnswer, BotCard, BotCardEntry, BotMatchedEntity, KnowledgeField } from '../../pelkin-bot.server';

export interface SampleLine {
  title: string;
  /** A topic of the questions about transplants, which opens the topic's own samples. */
  type_id?: number;
}

/** A card of the server, or one that the chat adds itself: "welcome", "sample", "check" and "loading". */
export interface ChatCard extends BotCard {
  /** The question that it answers. */
  q?: string;
  content?: string;
  sample_title?: string;
  sample_list?: readonly SampleLine[];
  /** "qa" where the samples are topics. */
  pelkin_type?: string;
}

interface UserMessage {
  /** When it was sent. */
  id: number;
  content: string;
  role: 'user';
}

export interface BotMessage {
  id?: string;
  role?: undefined;
  map?: BotAnswer['map'];
  /** The sections that tell about the entity in `map`; the entity itself where it has no sections. */
  matchedData?: readonly KnowledgeField[] | BotMatchedEntity;
  list: readonly ChatCard[];
}

export type BotChatEntry = UserMessage | BotMessage;

/** What the user has tapped. `name` is the method of the chat page that answers it. */
export type ChatEvent =
  | { name: 'itemSelected'; data: BotCardEntry }
  | { name: 'showBig'; data: BotCardEntry[]; type: string; q?: string }
  | { name: 'send'; content: string }
  | { name: 'showMore'; type_id?: number; type: 'qa' }
  | { name: 'checkSelf'; content?: string }
  | { name: 'premedicalExamination' };
