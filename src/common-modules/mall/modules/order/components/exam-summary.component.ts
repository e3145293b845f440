/*
 * Renders up to three lines about an examination: the count, the time and the address. A line
 * whose value is empty, null or absent is left out together with its icon.
 */
import { Component, Input } from '@angular/core';
import location from '@icons/location-outline.svg';
import time from '@icons/time-outline.svg';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * The same three values as the inputs below. The order card declares its own type of this name,
 * with `lines` in addition, so check which one is imported.
 */
export interface ExamSummary {
  count: string;
  time?: string;
  address?: string | null;
}

/** What an order card says of an examination: `<exam-summary count="含基础检查项目6项" time="2027-01-08" address="…" />`. */
@Component({
  selector: 'exam-summary',
  imports: [IonIcon],
  template: `
    @if (count) {
      <p>{{ count }}</p>
    }
    @if (time) {
      <p><ion-icon [icon]="icons.time" aria-label="预约时间" /> {{ time }}</p>
    }
    @if (address) {
      <p><ion-icon [icon]="icons.location" aria-label="体检地点" /> {{ address }}</p>
    }
  `,
  styles: `
    p {
      margin: 4px 0 0;
      color: var(--text-muted);
      font-size: var(--text-small);
      line-height: 1.4;
      overflow-wrap: anywhere;
    }
    ion-icon {
      vertical-align: -0.125em;
    }
  `,
})
export class ExamSummaryComponent {
  @Input() count = '';
  @Input() time?: string;
  @Input() address?: string | null;

  readonly icons = { location, time };
}
