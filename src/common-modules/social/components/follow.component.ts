import { Component, EventEmitter, Input, Output } from '@angular/core';
import { followPerson } from '../follow';
import type { FollowUserItem } from '../person';
import { PersonItemComponent } from './person-item.component';

/** Somebody whom the user follows, or who follows the user. */
@Component({
  selector: 'follow-component',
  imports: [PersonItemComponent],
  template: `
    <person-item
      followsText="取消关注"
      [userId]="item.userId"
      [name]="item.userName"
      [faceUrl]="item.userFaceUrl"
      [position]="item.position"
      [follows]="!!item.isFriendFlag"
      (follow)="follow()"
    >
      @if (item.hospital) {
        <p>{{ item.hospital }}</p>
      }
    </person-item>
  `,
})
export class FollowComponent {
  private readonly followPerson = followPerson();

  /** The page's own record, in which a change shows. */
  @Input({ required: true }) item!: FollowUserItem;
  /** The user follows the person, or does no longer. */
  @Output() readonly childEvent = new EventEmitter<void>();

  async follow(): Promise<void> {
    const isFriendFlag = !this.item.isFriendFlag;
    if (!(await this.followPerson(this.item.userId, isFriendFlag))) return;
    this.item.isFriendFlag = isFriendFlag;
    this.childEvent.emit();
  }
}
