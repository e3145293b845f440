import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of a home. */
@Component({
  selector: 'experience-voucher-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="ExperienceVoucherHomePage" />
    <ion-content />
  `,
})
export class ExperienceVoucherHomePage {}
