import { Component, Input } from '@angular/core';
import type { ConversationEntry } from '../../conversation';

/** The text and the pictures of an entry. */
@Component({ selector: 'conversation-content-component', template: '' })
export class ConversationContentComponent {
  @Input() item?: ConversationEntry;
  @Input() showContent = false;
  @Input() roleType = 0;
}
