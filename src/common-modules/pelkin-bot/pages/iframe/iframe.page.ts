import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'iframe-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>文档</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content><empty-state text="暂无数据" /></ion-content>
  `,
})
export class IframePage {}
