import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of a hospital's statistics. */
@Component({
  selector: 'hospital-statistics-home-page',
  imports: [AppSharedModule],
  template: '<ion-header heading="HospitalStatisticsHomePage" /><ion-content />',
})
export class HospitalStatisticsHomePage {}
