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
import { lazyCode } from '@core/timing/lazy-code';
import { whenIdle } from '@core/timing/when-idle';
import type { EChartsOption } from 'echarts';
import type { ECharts } from 'echarts/core';
import { dayNear } from './day-near';

const chartLibrary = lazyCode(() => import('./chart-library'));

/**
 * Draws a chart on its element and keeps it as large as the element, which is never lower than 200 px.
 *
 *     <div [appChart]="chartOptions" (chartClick)="showDay($event)"></div>
 */
@Directive({ selector: '[appChart]', host: { style: 'display: block; min-height: 200px' } })
export class ChartDirective implements OnInit, OnChanges, OnDestroy {
  /** The whole description of the chart: what it leaves out is drawn no longer. */
  @Input({ required: true, alias: 'appChart' }) options?: EChartsOption;
  /** A tap on an area, or on a point of a line, or as near to it as a finger gets. */
  @Output() readonly chartClick = new EventEmitter<{ name: string }>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly ngZone = inject(NgZone);
  private chart?: ECharts;
  private observer?: ResizeObserver;
  private destroyed = false;

  async ngOnInit(): Promise<void> {
    // The library is large. Texts that come at the same time show first.
    await whenIdle();
    if (this.destroyed) return;
    const { createChart } = await chartLibrary();
    if (this.destroyed) return;
    // The chart listens to every movement of a finger, and each would make the framework check the whole page.
    this.ngZone.runOutsideAngular(() => {
      this.chart = createChart(this.element);
      this.chart.on('click', (event) => {
        if (event.seriesType !== 'line') this.ngZone.run(() => this.chartClick.emit(event));
      });
      this.chart.getZr().on('click', ({ offsetX }) => this.onLineClick(offsetX));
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

  private onLineClick(x: number): void {
    if (!this.options?.xAxis) return;
    const dataIndex = dayNear(this.chart!, this.options, x);
    if (dataIndex === undefined) return;
    // The hint is to tell of the same day, once the chart has shown its own, which is that of the very pixel.
    queueMicrotask(() => this.chart!.dispatchAction({ type: 'showTip', seriesIndex: 0, dataIndex }));
    const name = (this.options.xAxis as { data: string[] }).data[dataIndex]!;
    this.ngZone.run(() => this.chartClick.emit({ name }));
  }

  private draw(): void {
    if (this.options) this.chart?.setOption(this.options, { notMerge: true });
  }
}
