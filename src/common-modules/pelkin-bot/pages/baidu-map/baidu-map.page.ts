import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'baidu-map-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>附近医院和药店</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content><empty-state text="暂无数据" /></ion-content>
  `,
})
export class BaiduMapPage {}
