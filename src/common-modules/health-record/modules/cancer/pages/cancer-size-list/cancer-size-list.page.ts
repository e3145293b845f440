import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of a tumour's sizes over time. */
@Component({
  selector: 'cancer-size-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>肿瘤大小</ion-title>
        <ion-buttons slot="end"><ion-button (click)="create()">新增</ion-button></ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class CancerSizeListPage {
  /** There is nothing to enter yet. */
  create(): void {}
}
