import { Injectable } from '@angular/core';

type Handler = (data?: unknown) => void;

/**
 * Lets pages of different features tell one another that something has changed. Injected as `events`. A page
 * subscribes when it is entered, and stops listening when it is left:
 *
 *     this.stopListening = this.events.subscribe('groupList:update', () => this.load());
 */
@Injectable({ providedIn: 'root' })
export class AppEvents {
  private readonly topics = new Map<string, Handler[]>();

  /** Gives a function that drops this handler, and leaves those of other pages. */
  subscribe<T = unknown>(topic: string, handler: (data: T) => void): () => void {
    const added: Handler = (data) => handler(data as T);
    this.topics.set(topic, [...(this.topics.get(topic) ?? []), added]);
    return () => this.topics.set(topic, this.topics.get(topic)?.filter((other) => other !== added) ?? []);
  }

  publish(topic: string, data?: unknown): void {
    this.topics.get(topic)?.forEach((handler) => handler(data));
  }
}
