import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { RecordPage } from '../../../../record.page';

@Component({
  selector: 'exam-template-filter-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <ion-title>化验单类型选择</ion-title>
      </ion-toolbar>
    </ion-header>
    <ion-content />
  `,
})
export class ExamTemplateFilterPage extends RecordPage {}
