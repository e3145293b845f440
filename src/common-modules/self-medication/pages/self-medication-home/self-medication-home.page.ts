import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the feature's own home; users begin with the categories of diseases. */
@Component({
  selector: 'self-medication-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="SelfMedicationHomePage" />
    <ion-content />
  `,
})
export class SelfMedicationHomePage {}
