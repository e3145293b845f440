import { Component, EventEmitter, Input, type OnChanges, Output } from '@angular/core';
import type { EChartsOption } from 'echarts';
import { type LineData, type RadarData, lineOptions, radarOptions } from './chart-options';
import { ChartDirective } from './chart.directive';

/**
 * The health radar, or the course of index values over time. As high as the page makes it, and at least 200 px.
 *
 *     <chart-component chartType="radar" [data]="{ indexList, healthScore }" />
 *     <chart-component chartType="line" [data]="{ series }" (chartClick)="showTreatment($event)" />
 */
@Component({
  selector: 'chart-component',
  imports: [ChartDirective],
  template: '<div [appChart]="chartOptions" (chartClick)="onChartClick($event)"></div>',
  styles: `
    :host {
      display: block;
    }
    div {
      height: 100%;
    }
  `,
})
export class ChartComponent implements OnChanges {
  @Input() chartType?: 'radar' | 'line';
  @Input() data?: RadarData | LineData | null;
  @Output() readonly chartClick = new EventEmitter<{ name: string }>();

  chartOptions: EChartsOption = {};

  ngOnChanges(): void {
    if (this.chartType === 'radar') this.chartOptions = radarOptions((this.data ?? {}) as RadarData);
    if (this.chartType === 'line') this.chartOptions = lineOptions((this.data ?? {}) as LineData);
  }

  onChartClick(event: { name: string }): void {
    this.chartClick.emit(event);
  }
}
