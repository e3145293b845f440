import { Component, Input } from '@angular/core';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { defineCustomElement } from '@ionic/core/components/ion-header.js';
import { AppBackButtonComponent } from '@shared/components/app-back-button/app-back-button.component';
import { PageTitleDirective } from '@shared/text/page-title.directive';

defineCustomElement();

/**
 * The top of a page: the way back and the title. What has a `slot` stands beside them, everything else below:
 *
 *     <ion-header heading="收货地址">
 *       <ion-buttons slot="end"><ion-button (click)="add()">新增</ion-button></ion-buttons>
 *       <ion-toolbar><search-field placeholder="搜索地址" (searched)="addresses.search($event)" /></ion-toolbar>
 *     </ion-header>
 */
@Component({
  selector: 'ion-header[heading]',
  imports: [AppBackButtonComponent, IonButtons, IonTitle, IonToolbar, PageTitleDirective],
  template: `
    <ion-toolbar>
      <ion-buttons slot="start"><app-back-button /></ion-buttons>
      <ion-title>{{ heading }}</ion-title>
      <ng-content select="[slot]" />
    </ion-toolbar>
    <ng-content />
  `,
})
export class PageHeaderComponent {
  @Input({ required: true }) heading!: string;
}
