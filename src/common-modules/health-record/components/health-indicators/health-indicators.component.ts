import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import type { RadarData } from '@shared/charts/chart-options';
import { ChartComponent } from '@shared/charts/chart.component';
import type { RadarChartDetail } from '@shared/health-record/server/health-record.server';
import { LoadStateComponent } from '@shared/loading/load-state.component';
import type { Loaded } from '@shared/loading/loaded';
import { RecordSectionComponent } from '../record-section/record-section.component';

/** The diagnosis in words, and the scores as the chart takes them. */
type HealthIndicators = RadarChartDetail & RadarData;

/** The health diagnosis and the radar chart, on all homes of the record. */
@Component({
  selector: 'health-indicators-component',
  imports: [ChartComponent, IonButton, LoadStateComponent, RecordSectionComponent],
  templateUrl: './health-indicators.component.html',
  styleUrl: './health-indicators.component.css',
})
export class HealthIndicatorsComponent {
  @Input({ required: true }) indicators!: Loaded<HealthIndicators>;
  /** Offers the evaluation of the last year and the smart management, both of which are about whoever is signed in. */
  @Input() canManage = false;
  @Output() readonly evaluate = new EventEmitter<void>();
  @Output() readonly manage = new EventEmitter<void>();
}
