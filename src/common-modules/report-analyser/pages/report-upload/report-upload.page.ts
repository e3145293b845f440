import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'report-upload-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>拍照智能解读</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ReportUploadPage {}
