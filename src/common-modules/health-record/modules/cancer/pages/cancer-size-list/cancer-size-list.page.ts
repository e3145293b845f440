import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of a tumour's sizes over time. */
@Component({
  selector: 'cancer-size-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="肿瘤大小">
      <ion-buttons slot="end"><ion-button (click)="create()">新增</ion-button></ion-buttons>
    </ion-header>
    <ion-content />
  `,
})
export class CancerSizeListPage {
  /** There is nothing to enter yet. */
  create(): void {}
}
