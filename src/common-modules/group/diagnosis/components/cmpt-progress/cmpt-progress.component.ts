import { Component, Input, type OnChanges, type OnDestroy, type OnInit } from '@angular/core';

/** Milliseconds for each percent, up to these percents: slower and slower, and to a rest. */
const paces = [
  { upTo: 40, pace: 20 },
  { upTo: 60, pace: 100 },
  { upTo: 80, pace: 200 },
] as const;
const lastPace = 1;

/** A bar that moves ahead by itself, and ends once the page has its data. */
@Component({
  selector: 'cmpt-progress-component',
  template: `
    @if (progress < 100) {
      <div [style.width.%]="progress"></div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    div {
      height: 3px;
      background: var(--accent);
    }
  `,
})
export class CmptProgressComponent implements OnInit, OnChanges, OnDestroy {
  @Input() success = false;

  progress = 0;
  private timer?: ReturnType<typeof setTimeout>;

  ngOnInit(): void {
    this.wait(paces[0].pace);
  }

  /** The bar may rest when the data comes. */
  ngOnChanges(): void {
    if (this.success && this.progress && !this.timer) this.wait(lastPace);
  }

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }

  private wait(pace: number): void {
    this.timer = setTimeout(() => this.handleTimer(), pace);
  }

  private handleTimer(): void {
    this.timer = undefined;
    this.progress++;
    if (this.progress >= 100) return;
    const pace = this.success ? lastPace : paces.find(({ upTo }) => this.progress < upTo)?.pace;
    if (pace) this.wait(pace);
  }
}
