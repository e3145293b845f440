/*
 * Lists conversations by partner and opens the chat with the one that is tapped. The parent
 * supplies the finished list; nothing is loaded or sorted here, so the rows stand in the order
 * given. A doctor gets a badge and another fallback picture, and the count of unread letters
 * appears only when it is not 0.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { LetterGroup } from '../letter';

/** Those with whom the user exchanges letters, each with the latest one. A tap opens the letters. */
@Component({
  selector: 'letter-groups',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card">
      @for (group of items; track group.friendId) {
        <ion-item button detail="false" (click)="open(group)">
          <ion-avatar slot="start">
            <img
              [src]="group.friendUrl"
              [fallback]="group.userType === 'doctor' ? 'assets/imgs/doctorFace.png' : 'assets/imgs/userFace.png'"
              alt=""
            />
          </ion-avatar>
          <ion-label>
            <div>
              <h3>
                {{ group.friendName }}
                @if (group.userType === 'doctor') {
                  <span class="badge">医生</span>
                }
              </h3>
              <small class="muted">{{ group.createTime | dateText: 'MM-dd HH:mm' }}</small>
            </div>
            <div>
              <p>{{ group.content }}</p>
              @if (group.unReadNum) {
                <ion-badge color="danger">{{ group.unReadNum }}</ion-badge>
              }
            </div>
          </ion-label>
        </ion-item>
      }
    </ion-list>
  `,
  styles: `
    ion-label {
      min-width: 0;
    }
    div {
      display: flex;
      gap: 8px;
      align-items: center;
      justify-content: space-between;
    }
    small {
      flex: none;
      font-size: var(--text-small);
    }
    p {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
})
export class LetterGroupsComponent {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Rows are tracked by `friendId`, so each partner should occur once in the list. The component
   * never changes a record: an unread count stays on show until the parent changes it or passes a
   * new list.
   */
  @Input({ required: true }) items!: readonly LetterGroup[];

  /**
   * Renames the fields to what the chat page takes: a group with `friendId` 7 and `friendName`
   * "Li" opens it with `{ id: 7, name: 'Li' }`.
   */
  open({ friendId: id, friendName: name }: LetterGroup) {
    return this.appNavCtrl.push('social/social-chat-info', { id, name });
  }
}
