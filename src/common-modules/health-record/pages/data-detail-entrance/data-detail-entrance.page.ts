/*
 * Builds the menu through which existing entries of a record are read. Each row pairs a label and
 * an icon with a handler from the inherited `feature`, which opens its page through
 * `openRecordPage` and so hands the record's page state along. The rows made by `reports` share
 * one viewer and differ in the template they ask it for, while the others each lead to a list
 * page.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthRecordTabsComponent } from '../../components/health-record-tabs/health-record-tabs.component';
import { type RecordIcon, RecordIconComponent } from '../../components/record-icon/record-icon.component';
import { RecordEntrancePage } from '../../record-entrance.page';

/** Where every kind of record entry is read. */
@Component({
  selector: 'data-detail-entrance-page',
  imports: [AppSharedModule, HealthRecordTabsComponent, RecordIconComponent],
  templateUrl: './data-detail-entrance.page.html',
  styles: `
    ion-item {
      --min-height: 56px;
    }
    record-icon {
      width: 40px;
      height: 40px;
      font-size: 20px;
    }
  `,
})
export class DataDetailEntrancePage extends RecordEntrancePage {
  /**
   * Built once with the page, but each handler reads the page state only when its row is chosen.
   */
  readonly featureList = [
    this.reports('一般情况', 'daily-index', 202),
    this.reports('临床症状', 'clinical-symptom', 86),
    this.reports('体格检查', 'physical-exam', 206),
    this.feature('化验指标', 'exam-index', 'health-record/index-report/exam-list'),
    this.feature('辅助检查', 'image-pathology', 'health-record/index-report/accessory-examination-list'),
    this.feature('免疫方案', 'immunizatton', 'health-record/treatment/immunization-program-list'),
    this.feature('手术信息', 'operation', 'health-record/medical-history/operation-list'),
    this.feature('普通治疗', 'treatment', 'health-record/treatment/treatment-list'),
    this.feature('家族病史', 'family-disease-history', 'health-record/medical-history/family-disease-history-list'),
    this.feature('个人病史', 'personal-disease-history', 'health-record/medical-history/disease-history-list'),
    this.feature('未归类报告单', 'report-blue', 'health-record/unclassified-file/unclassified-file-list'),
  ];

  /** The record's reports of one template. */
  private reports(pageTitle: string, cssClass: RecordIcon, id: number) {
    // The label doubles as the viewer's title: the first row opens it with `examTemplateId` 202
    // and the title 一般情况.
    const params = { examTemplateId: id, pageTitle };
    return this.feature(pageTitle, cssClass, 'health-record/index-report/report-viewer', params);
  }
}
