/*
 * Shows a countdown that is worked out anew from the clock on every tick, so a late or skipped
 * tick does not make it drift. The timer runs from init to destroy, and the first tick, a second
 * after init, is what brings the bar into view.
 */
import { Component, EventEmitter, Input, type OnDestroy, type OnInit, Output } from '@angular/core';
import { timeLeft } from './time-left';

/** How long it is until a moment, by the second. `resize` tells of every tick. */
@Component({
  selector: 'count-down-bar-component',
  template: `
    @if (showBar) {
      <span>{{ title }}</span>
      <strong>
        @if (left.year || left.month || left.day) {
          <span>
            {{ left.year ? left.year + '年' : '' }}{{ left.month ? left.month + '月' : ''
            }}{{ left.day ? left.day + '天' : '' }}
          </span>
        }
        <span>
          {{ left.hour ? left.hour + '小时' : '' }}{{ left.minute ? left.minute + '分' : '' }}{{ left.second }}秒
        </span>
      </strong>
    }
  `,
  styles: `
    /* Keeps its height while there is nothing to show yet. */
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--gap);
      align-items: center;
      justify-content: space-between;
      min-height: var(--row-height);
      padding: var(--gap-small) var(--gap);
    }
    strong {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--gap-small);
      color: var(--accent);
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class CountDownBarComponent implements OnInit, OnDestroy {
  /** In milliseconds. */
  @Input({ required: true }) endTime!: number;
  @Input() title = '倒计时';
  // eslint-disable-next-line @angular-eslint/no-output-native -- the browser sends it to the window alone
  @Output() readonly resize = new EventEmitter<void>();

  showBar = false;
  /**
   * All zeros, so that the template has an object to read from the start.
   */
  left = timeLeft(0);
  private timer?: ReturnType<typeof setInterval>;

  ngOnInit(): void {
    this.timer = setInterval(() => this.tick(), 1000);
  }

  ngOnDestroy(): void {
    // Without this the interval would go on ticking for a component that is gone.
    clearInterval(this.timer);
  }

  private tick(): void {
    this.showBar = true;
    const milliseconds = this.endTime - Date.now();
    // Once the moment has passed, the last value stays. With 400 ms left the bar shows 0 seconds,
    // and the next tick, at about -600 ms, leaves it so.
    if (milliseconds > 0) this.left = timeLeft(milliseconds);
    this.resize.emit();
  }
}
