import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import help from '@icons/help-circle.svg';

/** The frame of what the question itself is about: one tap opens all of it. */
@Component({
  selector: 'matched-card',
  imports: [IonIcon],
  template: `
    <p>
      <span>猜您</span><span>想看</span>
      @if (picture) {
        <img [src]="picture" alt="" />
      } @else {
        <ion-icon [icon]="help" aria-hidden="true" />
      }
    </p>
    <div>
      <button type="button" class="whole" (click)="opened.emit()">
        <strong>{{ name }}</strong>&ngsp;
        @if (hasMore) {
          <span class="more">查看更多 <ion-icon name="chevron-forward" aria-hidden="true" /></span>
        }
      </button>
      <div class="text"><ng-content /></div>
    </div>
  `,
  styleUrl: './matched-card.component.css',
})
export class MatchedCardComponent {
  @Input() name?: string;
  @Input() hasMore = true;
  /** In place of the question mark. */
  @Input() picture?: string;
  @Output() readonly opened = new EventEmitter<void>();

  readonly help = help;
}
