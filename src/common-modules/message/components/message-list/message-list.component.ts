import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { badgeOf } from '../../message-kinds';
import { type MessageReminder, isUnread } from '../../message';

/** What the platform has told the user, with a dot at what has not been read. */
@Component({
  selector: 'message-list-component',
  imports: [AppSharedModule],
  templateUrl: './message-list.component.html',
  styleUrl: './message-list.component.css',
})
export class MessageListComponent {
  @Input() items: readonly MessageReminder[] = [];
  @Output() readonly childEvent = new EventEmitter<MessageReminder>();

  readonly isUnread = isUnread;
  readonly badgeOf = badgeOf;
}
