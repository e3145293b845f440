import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { ChartComponent } from '@shared/charts/chart.component';
import type { RadarChartDetail } from '@shared/health-record/server/health-record.server';
import { RecordSectionComponent } from '../record-section/record-section.component';

export interface HealthRecords {
  indexList: NonNullable<RadarChartDetail['indexScoreList']>;
  /** The health diagnosis in words. */
  healthScore: RadarChartDetail['healthScore'];
}

/** The health diagnosis and the radar chart, on all homes of the record. */
@Component({
  selector: 'health-indicators-component',
  imports: [ChartComponent, IonButton, RecordSectionComponent],
  templateUrl: './health-indicators.component.html',
  styleUrl: './health-indicators.component.css',
})
export class HealthIndicatorsComponent {
  @Input({ required: true }) healthRecords!: HealthRecords;
  /** Offers the evaluation of the last year and the smart management. */
  @Input() canManage = false;
  @Output() readonly evaluate = new EventEmitter<void>();
  @Output() readonly manage = new EventEmitter<void>();
}
