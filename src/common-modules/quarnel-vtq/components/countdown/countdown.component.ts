import { type AfterViewInit, ChangeDetectorRef, Component, Input, NgZone, type OnDestroy, inject } from '@angular/core';

const SECOND = 1000;
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The minutes and seconds until a moment, and "已超时" after it: `<countdown-component [endDate]="end" />`. */
@Component({
  selector: 'countdown-component',
  template: `{{ title || minutes + ':' + seconds }}`,
})
export class CountdownComponent implements AfterViewInit, OnDestroy {
  private readonly zone = inject(NgZone);
  private readonly changeDetector = inject(ChangeDetectorRef);

  /** Milliseconds since the epoch. */
  @Input({ required: true }) endDate!: number;

  title = '';
  minutes = '';
  seconds = '';
  private timer?: ReturnType<typeof setInterval>;

  ngAfterViewInit(): void {
    // Outside the zone, or every second would update the whole screen.
    this.zone.runOutsideAngular(() => {
      this.timer = setInterval(() => {
        this.tick();
        this.changeDetector.detectChanges();
      }, SECOND);
    });
  }

  ngOnDestroy(): void {
    clearInterval(this.timer);
  }

  private tick(): void {
    const left = Math.floor((this.endDate - Date.now()) / SECOND);
    if (left < 0) {
      this.title = '已超时';
      clearInterval(this.timer);
      return;
    }
    // Whole hours are not shown.
    this.minutes = twoDigits(Math.floor((left % 3600) / 60));
    this.seconds = twoDigits(left % 60);
  }
}
