/*
 * Draws rows of circles, each with a button that follows or leaves it. A tap on a row goes out to
 * the parent as 'Info' with the circle, while the button stops its own tap, so the row does not
 * emit as well. The new state is written into the very row objects that the parent has passed in,
 * and only then is 'circle:update' published.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppSharedModule } from '@shared/app-shared.module';
import type { SocialCircleRow } from '../circle';
import { followCircle } from '../follow';

/** Circles, each to follow or to leave. The page opens them, and says when there are none. */
@Component({
  selector: 'social-group-concerns-list-component',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card">
      @for (circle of items; track circle.circleId) {
        <ion-item
          [button]="childEvent.observed"
          detail="false"
          (click)="childEvent.emit({ handleName: 'Info', params: circle })"
        >
          <img slot="start" [src]="circle.circleImgUrl" fallback="assets/imgs/logo/logo-concise.png" alt="" />
          <ion-label>
            <h3>{{ circle.circleName }}</h3>
            <p>关注：{{ circle.userNum ?? 0 }}</p>
          </ion-label>
          <ion-button
            slot="end"
            [fill]="circle.followFlag ? 'clear' : 'outline'"
            (click)="$event.stopPropagation(); follow(circle)"
          >
            {{ circle.followFlag ? '取消' : '关注' }}
          </ion-button>
        </ion-item>
      }
    </ion-list>
  `,
})
export class SocialGroupConcernsListComponent {
  private readonly events = inject(AppEvents);
  private readonly followCircle = followCircle();

  /** The page's own rows, in which a change shows. */
  @Input() items: readonly SocialCircleRow[] = [];
  /**
   * Rows are drawn as buttons only while somebody listens to this output.
   */
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'Info'; params: SocialCircleRow }>();

  async follow(circle: SocialCircleRow): Promise<void> {
    // Worked out before the wait: a missing or false flag becomes true and follows, true becomes
    // false and leaves.
    const followFlag = !circle.followFlag;
    if (!(await this.followCircle(circle.circleId, followFlag))) return;
    // Reached only on success, so a refused request changes no row and publishes nothing.
    circle.followFlag = followFlag;
    this.events.publish('circle:update');
  }
}
