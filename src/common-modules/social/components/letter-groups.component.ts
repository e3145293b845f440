import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { LetterGroup } from '../letter';

/** Those with whom the user exchanges letters, each with the latest one. A tap opens the letters. */
@Component({
  selector: 'letter-groups',
  imports: [AppSharedModule],
  template: `
    @if (items.length) {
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
              <h3>
                {{ group.friendName }}
                @if (group.userType === 'doctor') {
                  <span class="badge">医生</span>
                }
              </h3>
              <p>{{ group.content }}</p>
            </ion-label>
            <div slot="end">
              {{ group.createTime | dateText: 'MM-dd HH:mm' }}
              @if (group.unReadNum) {
                <ion-badge color="danger">{{ group.unReadNum }}</ion-badge>
              }
            </div>
          </ion-item>
        }
      </ion-list>
    }
  `,
  styles: `
    div {
      display: flex;
      flex-direction: column;
      gap: 2px;
      align-items: flex-end;
      align-self: flex-start;
      margin: 10px 0 0 12px;
      color: var(--text-muted);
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

  @Input({ required: true }) items!: readonly LetterGroup[];

  open({ friendId: id, friendName: name }: LetterGroup) {
    return this.appNavCtrl.push('social/social-chat-info', { id, name });
  }
}
