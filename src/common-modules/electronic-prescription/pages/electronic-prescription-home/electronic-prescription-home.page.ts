import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place for what doctors will find here beside the prescription itself. */
@Component({
  selector: 'electronic-prescription-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="电子处方" />
    <ion-content />
  `,
})
export class ElectronicPrescriptionHomePage {}
