import { Injectable } from '@angular/core';
import type { Id, ServerReply } from '../http/server-reply';

/** What pages tell one another, and the platform tells them, with what comes along. Nearly always that is nothing. */
export interface EventTopics {
  /** An address was added, or deleted: that one's id comes along. */
  'address:operating': { deleted?: Id };
  'badge:update': ServerReply<{ hospitalId?: Id; noReadNumber?: number }>;
  'cart:update': void;
  'circle:update': void;
  'comments:update': void;
  'consultation:opinions': void;
  'conversation:update': void;
  'groupList:update': void;
  'healthRecord:entrySaved': void;
  /** 1 when the registration has ended. */
  'hmRegisterData:update': number;
  'member:tagList': void;
  'member:update': void;
  'my-info-home:update': void;
  'payment:news': void;
  'personalLetter:new': void;
  'question-b:update': void;
  'videoOrder:update': void;
}

export type EventTopic = keyof EventTopics;
type Payload<Topic extends EventTopic> = EventTopics[Topic] extends void ? [] : [data: EventTopics[Topic]];
type Handler = (data?: unknown) => void;

/**
 * Lets pages of different features tell one another that something has changed: `events.publish('groupList:update')`. They
 * listen by `whenPublished` and `whenTold`, which stop with the page.
 */
@Injectable({ providedIn: 'root' })
export class AppEvents {
  private readonly topics = new Map<EventTopic, Handler[]>();

  /** Gives a function that drops this handler, and leaves those of other pages. */
  subscribe<Topic extends EventTopic>(topic: Topic, handler: (data: EventTopics[Topic]) => void): () => void {
    const added: Handler = (data) => handler(data as EventTopics[Topic]);
    this.topics.set(topic, [...(this.topics.get(topic) ?? []), added]);
    return () => this.topics.set(topic, this.topics.get(topic)?.filter((other) => other !== added) ?? []);
  }

  publish<Topic extends EventTopic>(topic: Topic, ...[data]: Payload<Topic>): void {
    this.topics.get(topic)?.forEach((handler) => handler(data));
  }
}
