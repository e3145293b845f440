import { Component, Input } from '@angular/core';

const radius = 125;
const circumference = 2 * Math.PI * radius;

/**
 * How much of a whole there is, as a ring around what says so: `<progress-ring [value]="3"
 * [max]="12">3/12</progress-ring>`.
 */
@Component({
  selector: 'progress-ring',
  template: `
    <svg viewBox="-140 -140 280 280" aria-hidden="true">
      <circle [attr.r]="radius" stroke="#eaeaea" />
      <circle
        [attr.r]="radius"
        stroke="#45ccce"
        transform="rotate(-90)"
        [attr.stroke-dasharray]="circumference"
        [attr.stroke-dashoffset]="offset"
      />
    </svg>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: grid;
      place-items: center;
    }
    svg,
    div {
      grid-area: 1 / 1;
    }
    svg {
      width: 100%;
      fill: none;
      stroke-width: 24px;
    }
  `,
})
export class ProgressRingComponent {
  readonly radius = radius;
  readonly circumference = circumference;

  @Input() value?: number | string | null;
  @Input() max?: number | string | null;

  /** The part of the ring that is left open. */
  get offset(): number {
    const share = Number(this.value) / Number(this.max) || 0;
    return circumference * (1 - Math.min(Math.max(share, 0), 1));
  }
}
