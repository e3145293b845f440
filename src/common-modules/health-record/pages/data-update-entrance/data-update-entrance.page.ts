/*
 * Builds the menu through which new entries are added to a record. As on the reading page, each
 * row's handler comes from the inherited `feature` and takes the record's page state along to the
 * page it opens. The rows made by `newReport` share one report editor, told apart by template id,
 * and the others open a page for their own kind. Uploading a sheet for recognition is a separate
 * action outside the row list.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { TileNamePipe } from '@shared/home/tile-name.pipe';
import { EntranceCardComponent, photoHint } from '../../components/entrance-card/entrance-card.component';
import { HealthRecordTabsComponent } from '../../components/health-record-tabs/health-record-tabs.component';
import { type RecordIcon, RecordIconComponent } from '../../components/record-icon/record-icon.component';
import { RecordEntrancePage } from '../../record-entrance.page';

/** Where every kind of record entry is created. */
@Component({
  selector: 'data-update-entrance-page',
  imports: [AppSharedModule, EntranceCardComponent, HealthRecordTabsComponent, RecordIconComponent, TileNamePipe],
  templateUrl: './data-update-entrance.page.html',
  styleUrl: './data-update-entrance.page.css',
})
export class DataUpdateEntrancePage extends RecordEntrancePage {
  /**
   * A template reaches only members of its class, so the imported value is exposed as a field.
   */
  readonly photoHint = photoHint;

  /**
   * The ids 202, 86 and 206 are also the ones by which `DataDetailEntrancePage` reads reports, so
   * both menus have to change together.
   */
  readonly featureList = [
    this.newReport('一般情況', 'daily-index', 202),
    this.newReport('临床症状', 'clinical-symptom', 86),
    this.newReport('体格检查', 'physical-exam', 206),
    this.feature('化验指标', 'exam-index', 'health-record/index-report/report-create-entrance'),
    this.feature('辅助检查', 'image-pathology', 'health-record/index-report/accessory-examination-template-list'),
    this.feature('免疫方案', 'immunizatton', 'health-record/treatment/immunization-program-update'),
    this.feature('手术信息', 'operation', 'health-record/medical-history/operation-update'),
    this.feature('普通治疗', 'treatment', 'health-record/treatment/treatment-update'),
    this.feature('家族病史', 'family-disease-history', 'health-record/medical-history/family-disease-history-update'),
    this.feature('个人病史', 'disease-history', 'health-record/medical-history/disease-history-update'),
    this.feature('未归类报告单', 'exam-index', 'health-record/unclassified-file/unclassified-file-update'),
  ];

  parseOcr() {
    return this.openRecordPage('health-record/index-report/report-ocr-upload');
  }

  /** A new report of one template. */
  private newReport(labelName: string, cssClass: RecordIcon, id: number) {
    // The editor takes a list of templates, here always of one: 86 becomes `{ examTemplateIdList:
    // [86] }`. The label stays behind, unlike in the reading menu.
    const options = { examTemplateIdList: [id] };
    return this.feature(labelName, cssClass, 'health-record/index-report/report-update', { options });
  }
}
