import { Component, Input } from '@angular/core';

/**
 * A ring that fills clockwise, with the percentage in its middle. Each half of it is a window on a ring of its own, of
 * which one half is coloured and turns into sight.
 */
@Component({
  selector: 'loading-progress-circle-component',
  template: `
    <div class="half"><i [style.transform]="leftCircleRotate"></i></div>
    <div class="half right"><i [style.transform]="rightCircleRotate"></i></div>
    <p>{{ shown }}<small>%</small></p>
  `,
  styleUrl: './progress-circle.component.css',
  host: { role: 'progressbar', 'aria-label': '识别进度', '[attr.aria-valuenow]': 'shown' },
})
export class ProgressCircleComponent {
  /** 0 to 100; anything else is drawn as 0. */
  @Input() percentage = 0;

  get shown(): number {
    return this.percentage >= 0 && this.percentage <= 100 ? this.percentage : 0;
  }
  get rightCircleRotate(): string {
    return `rotate(${3.6 * Math.min(this.shown, 50) - 135}deg)`;
  }
  get leftCircleRotate(): string {
    return `rotate(${3.6 * Math.max(this.shown - 50, 0) - 135}deg)`;
  }
}
