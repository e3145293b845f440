/*
 * Shows the button for a reward and, once somebody has given one, the number of givers and their
 * pictures. A tap leaves as one `childEvent`, whose value is the name of the method that
 * ArticleInfoPage then runs, so a new action needs a method of the same name there.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { RewardSummary } from '@shared/rewards/reward.server';

/** The operation of the article's page that a tap asks for: to give a reward, or to see who has. */
export type RewardAction = 'reward' | 'routerReward';

/** Where readers thank the author with money, and see who has done so. */
@Component({
  selector: 'reward-component',
  imports: [AppSharedModule],
  template: `
    @if (data?.list?.length) {
      <section class="card" (click)="childEvent.emit('routerReward')">
        <ion-button (click)="reward($event)">赞赏</ion-button>
        <!-- Its taps are those of the whole card. -->
        <button type="button">
          <span>{{ data!.totalUserNumber }} 人已赞赏</span>
          <span class="people">
            @for (user of data!.list; track $index) {
              <img [src]="user.faceUrl" fallback="assets/imgs/userFace.png" [alt]="user.name ?? ''" />
            }
          </span>
        </button>
      </section>
    } @else {
      <section class="card"><ion-button (click)="reward($event)">赞赏</ion-button></section>
    }
  `,
  styles: `
    section {
      text-align: center;
    }
    ion-button {
      min-width: 8rem;
      min-height: 44px;
    }
    button {
      display: block;
      width: 100%;
      min-height: 44px;
      margin-top: var(--gap-small);
      color: var(--text-muted);
    }
    .people {
      display: flex;
      flex-wrap: wrap;
      gap: var(--gap-small);
      justify-content: center;
      margin-top: var(--gap-small);
    }
    img {
      width: 36px;
      height: 36px;
      border-radius: 50%;
      object-fit: cover;
    }
  `,
})
export class RewardComponent {
  /**
   * Missing data and an empty list look the same: the card with the button alone.
   */
  @Input() data?: RewardSummary | null;
  @Output() readonly childEvent = new EventEmitter<RewardAction>();

  reward(event: Event): void {
    // With givers to show, the button lies inside a card whose own click emits 'routerReward'.
    // Without this, one tap would emit both actions, and the page would open the form and the
    // list.
    event.stopPropagation();
    this.childEvent.emit('reward');
  }
}
