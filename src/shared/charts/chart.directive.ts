import {
  Directive,
  ElementRef,
  EventEmitter,
  Input,
  NgZone,
  type OnChanges,
  type OnDestroy,
  type OnInit,
  Output,
  inject,
} from '@angular/core';
import { whenIdle } from '@core/device/when-idle';
import type { ECElementEvent, ECharts, EChartsCoreOption } from 'echarts/core';

/**
 * Draws a chart on its element and keeps it as large as the element, which is never lower than 200 px.
 *
 *     <div [appChart]="chartOptions" (chartClick)="showDay($event)"></div>
 */
@Directive({ selector: '[appChart]', host: { style: 'display: block; min-height: 200px' } })
export class ChartDirective implements OnInit, OnChanges, OnDestroy {
  /** The whole description of the chart: what it leaves out is drawn no longer. */
  @Input({ required: true, alias: 'appChart' }) options?: EChartsCoreOption;
  /** A tap on a point, a line or an area. */
  @Output() readonly chartClick = new EventEmitter<ECElementEvent>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly ngZone = inject(NgZone);
  private chart?: ECharts;
  private observer?: ResizeObserver;
  private destroyed = false;

  async ngOnInit(): Promise<void> {
    // The library is large. Texts that come at the same time show first.
    await whenIdle();
    if (this.destroyed) return;
    const { createChart } = await import('./chart-library');
    if (this.destroyed) return;
    // The chart listens to every movement of a finger, and each would make the framework check the whole page.
    this.ngZone.runOutsideAngular(() => {
      this.chart = createChart(this.element);
      this.chart.on('click', (event) => this.ngZone.run(() => this.chartClick.emit(event)));
      this.observer = new ResizeObserver(() => this.chart?.resize());
      this.observer.observe(this.element);
    });
    this.draw();
  }

  ngOnChanges(): void {
    this.draw();
  }

  ngOnDestroy(): void {
    this.destroyed = true;
    this.observer?.disconnect();
    this.chart?.dispose();
  }

  private draw(): void {
    if (this.options) this.chart?.setOption(this.options, { notMerge: true });
  }
}
