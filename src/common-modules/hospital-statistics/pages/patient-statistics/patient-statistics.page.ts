import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the statistics about patients. */
@Component({
  selector: 'patient-statistics-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="患者统计" /><ion-content />',
})
export class PatientStatisticsPage {}
