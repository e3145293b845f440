/*
 * Shows a card of suggested circles, each with a button to follow it, under a heading that asks
 * for others. All taps leave through one output and the parent does the work, be it opening,
 * following or passing new `items`. An empty list hides the heading along with the rows.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import refresh from '@icons/refresh.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { SocialCircleRow } from '../circle';

/**
 * 'ItemSelected' and 'Follow' share a shape because both concern one circle; 'SocialSelected'
 * concerns the whole list and has no `params`.
 */
export type PopularCircleTap =
  | { handleName: 'ItemSelected' | 'Follow'; params: SocialCircleRow }
  /** "换一批" */
  | { handleName: 'SocialSelected'; params?: undefined };

/** Circles to discover. The page shows others, opens them and follows them. */
@Component({
  selector: 'popular-social-component',
  imports: [AppSharedModule],
  template: `
    @if (items.length) {
      <h2 class="section-title">
        <button type="button" (click)="childEvent.emit({ handleName: 'SocialSelected' })">
          热门交流圈 <span><ion-icon [icon]="refresh" aria-hidden="true" /> 换一批</span>
        </button>
      </h2>
      <ion-list class="card">
        @for (circle of items; track circle.circleId) {
          <ion-item button detail="false" (click)="childEvent.emit({ handleName: 'ItemSelected', params: circle })">
            <img slot="start" [src]="circle.circleImgUrl" fallback="assets/imgs/logo/logo-concise.png" alt="" />
            <ion-label>
              <h3>{{ circle.circleName }}</h3>
              @if (canFollow) {
                <p>关注 {{ circle.userNum ?? 0 }}</p>
              }
            </ion-label>
            <ion-button
              slot="end"
              fill="outline"
              (click)="$event.stopPropagation(); childEvent.emit({ handleName: 'Follow', params: circle })"
            >
              关注
            </ion-button>
          </ion-item>
        }
      </ion-list>
    }
  `,
})
export class PopularSocialComponent {
  @Input() items: readonly SocialCircleRow[] = [];
  /** Shows how many follow them. */
  @Input({ transform: booleanAttribute }) canFollow = false;
  /**
   * The follow button lies inside a row that is tappable itself. It stops the click from bubbling
   * before it emits 'Follow'; otherwise the same tap would also emit 'ItemSelected' and open the
   * circle.
   */
  @Output() readonly childEvent = new EventEmitter<PopularCircleTap>();

  readonly refresh = refresh;
}
