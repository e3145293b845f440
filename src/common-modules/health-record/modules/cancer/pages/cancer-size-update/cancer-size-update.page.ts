import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the editor of a tumour's size. */
@Component({
  selector: 'cancer-size-update-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>CancerSizeUpdatePage</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class CancerSizeUpdatePage {}
