import { DestroyRef, inject } from '@angular/core';
import { AppEvents, type EventTopic, type EventTopics } from './app-events';

/**
 * Has a page hear of something that another one has changed, as long as it is open:
 *
 *     constructor() {
 *       whenPublished('groupList:update', () => this.groups.refresh());
 *     }
 *
 * The other one says `this.events.publish('groupList:update')`. A topic reaches every open page, so it only says that
 * something is to be loaded again. What a page has chosen for the one that opened it, it gives back by `pop(value)`.
 */
export function whenPublished<Topic extends EventTopic>(
  topic: Topic,
  handler: (data: EventTopics[Topic]) => void,
): void {
  inject(DestroyRef).onDestroy(inject(AppEvents).subscribe(topic, handler));
}
