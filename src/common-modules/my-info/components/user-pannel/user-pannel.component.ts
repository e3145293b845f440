/*
 * Takes the user's data and a count of unread messages from its parent, and reports the chosen
 * action back through one output. It does nothing else itself: the parent decides what each action
 * leads to.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import type { UserDetailInfo } from '@core/login/user-detail-info';
import createOutline from '@icons/create-outline.svg';
import notifications from '@icons/notifications.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import { AppSharedModule } from '@shared/app-shared.module';

export type PannelAction = 'switchAccount' | 'message' | 'updateUserInfo';

/** Who the user is, with the ways to another account, to the messages and to the user's data. */
@Component({
  selector: 'user-pannel-component',
  imports: [AppSharedModule],
  templateUrl: './user-pannel.component.html',
  styleUrl: './user-pannel.component.css',
})
export class UserPannelComponent {
  /**
   * Not set until after construction, so the constructor and field initialisers must not read it.
   */
  @Input({ required: true }) userInfo!: UserDetailInfo;
  @Input() messageNoReadTotal = 0;
  @Output() readonly userPannelAction = new EventEmitter<PannelAction>();

  /**
   * Worked out once for each instance.
   */
  readonly hasMessages = isInShell();
  readonly icons = { createOutline, notifications, swapHorizontal };
}
