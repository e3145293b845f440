import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the editor of a tumour's size. */
@Component({
  selector: 'cancer-size-update-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="CancerSizeUpdatePage" />
    <ion-content />
  `,
})
export class CancerSizeUpdatePage {}
