import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'result-explanation-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>数据解读</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ResultExplanationPage {}
