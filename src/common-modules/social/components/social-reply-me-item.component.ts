/*
 * Draws one answer that somebody has given to the user, with its author, time, text and what it
 * refers to. Two taps lie within each other here: the row opens the post, and the picture opens
 * the author. The picture's handler therefore decides whether its tap may travel on to the row.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { openPerson } from '../open-person';
import type { ReplyNews } from '../topic';
import { ReplyAboutComponent } from './reply-about.component';

/** What somebody has answered to the user. A tap opens the post, one on the picture whoever has written it. */
@Component({
  selector: 'social-reply-me-item-component',
  imports: [AppSharedModule, ReplyAboutComponent],
  template: `
    <ion-item
      button
      detail="false"
      (click)="appNavCtrl.push('social/social-post-info', { item: { id: item.topicId } })"
    >
      <ion-avatar slot="start">
        <button type="button" [attr.aria-label]="item.createUserName" (click)="openAuthor($event)">
          <img
            [src]="item.createUserFaceUrl"
            [fallback]="isDoctor ? 'assets/imgs/doctorFace.png' : 'assets/imgs/userFace.png'"
            alt=""
          />
        </button>
      </ion-avatar>
      <ion-label>
        <h3>
          {{ item.createUserName }}
          @if (isDoctor) {
            <span class="badge">医生</span>
          }
          @if (item.isRead !== '1') {
            <ion-badge color="danger">未读</ion-badge>
          }
        </h3>
        <p>{{ item.createDate | dateText: 'MM-dd HH:mm' }}</p>
        <div class="text">{{ item.content }}</div>
        <reply-about [item]="item">回复我的</reply-about>
      </ion-label>
    </ion-item>
  `,
  styles: `
    ion-avatar {
      align-self: flex-start;
    }
    ion-avatar img {
      width: 100%;
      height: 100%;
      border-radius: 50%;
      object-fit: cover;
    }
    ion-badge {
      margin-inline-start: 4px;
    }
    .text {
      white-space: pre-line;
    }
  `,
})
export class SocialReplyMeItemComponent {
  readonly appNavCtrl = inject(AppNavController);
  /**
   * openPerson() injects what it needs, so it has to be called while the component is being
   * created, as here, and not inside the handler.
   */
  private readonly openPerson = openPerson();

  /**
   * Marked as unread unless isRead is exactly the text '1', so a missing value shows the badge
   * too.
   */
  @Input({ required: true }) item!: ReplyNews;

  /**
   * Decides both the badge beside the name and the picture that stands in when the author's own
   * does not load.
   */
  get isDoctor(): boolean {
    return this.item.createUserRoleType === 'doctor';
  }

  /** Where the platform does not say who it is, the tap opens the post like any other. */
  openAuthor(tap: Event): void {
    const { createUserId } = this.item;
    if (!createUserId) return;
    // Stopped only once an author is known. Stopping before the check would leave a tap on an
    // anonymous picture without any effect; stopping not at all would open the post along with the
    // person.
    tap.stopPropagation();
    this.openPerson(createUserId);
  }
}
