/*
 * Draws a user with a button to follow or to leave, and opens that user's page on a tap elsewhere
 * in the row. The button stops its tap, so following does not navigate as well. The changed flag
 * is kept in the record that the parent has handed over.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { followPerson } from '../follow';
import type { FoundUser } from '../person';

/** Somebody whom a search has found. */
@Component({
  selector: 'social-user-item-component',
  imports: [AppSharedModule],
  template: `
    <ion-item button detail="false" (click)="routerInfo()">
      <ion-avatar slot="start">
        <img
          [src]="item.userFaceUrl"
          [fallback]="isDoctor ? 'assets/imgs/doctorFace.png' : 'assets/imgs/userFace.png'"
          alt=""
        />
      </ion-avatar>
      <ion-label>
        <h3>
          {{ item.userName }}
          @if (isDoctor) {
            <span class="badge">医生</span>
          }
        </h3>
        @if (isDoctor) {
          <p>{{ item.hospital }}</p>
        }
      </ion-label>
      <ion-button
        slot="end"
        [fill]="item.followFlag ? 'clear' : 'outline'"
        (click)="$event.stopPropagation(); follow()"
      >
        {{ item.followFlag ? '已关注' : '关注' }}
      </ion-button>
    </ion-item>
  `,
})
export class SocialUserItemComponent {
  private readonly appNavCtrl = inject(AppNavController);
  /**
   * Called here because the factory injects its services, which works only during creation.
   */
  private readonly followPerson = followPerson();

  /** The page's own record, in which a change shows. */
  @Input({ required: true }) item!: FoundUser;

  /**
   * Besides the badge and the picture's fallback, this decides whether the hospital is shown.
   */
  get isDoctor(): boolean {
    return this.item.userRoleType === 'doctor';
  }

  routerInfo() {
    return this.appNavCtrl.push('social/social-friend-info', { userId: this.item.userId });
  }

  async follow(): Promise<void> {
    // Fixed before the request, so the flag stored afterwards is the one that was asked for.
    // Without success the record stays as it was, and the button keeps its text.
    const followFlag = !this.item.followFlag;
    if (await this.followPerson(this.item.userId, followFlag)) this.item.followFlag = followFlag;
  }
}
