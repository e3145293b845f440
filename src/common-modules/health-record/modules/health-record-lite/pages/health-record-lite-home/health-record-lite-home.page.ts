import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthRecordStateProvider } from '@shared/health-record/health-record-state-provider';
import { HealthIndicatorsComponent } from '../../../../components/health-indicators/health-indicators.component';
import { PatientBasicInformationComponent } from '../../../../components/patient-basic-information/patient-basic-information.component';
import { RecordSectionComponent } from '../../../../components/record-section/record-section.component';
import { RecordHomePage } from '../../../../record-home.page';
import { LiteServerApis, type RecentUpdate } from '../../lite-server-apis';

/** The patient's own record at a glance: the person, the health indicators and what has been added lately. */
@Component({
  selector: 'health-record-lite-home-page',
  imports: [AppSharedModule, HealthIndicatorsComponent, PatientBasicInformationComponent, RecordSectionComponent],
  templateUrl: './health-record-lite-home.page.html',
  styleUrl: './health-record-lite-home.page.css',
  providers: [HealthRecordStateProvider],
})
export class HealthRecordLiteHomePage extends RecordHomePage {
  readonly liteServerApis = inject(LiteServerApis);

  healthRecordList: RecentUpdate[] = [];
  private latestLoad?: Promise<unknown>;

  ionViewDidEnter(): void {
    void this.initBasicUserInfo();
    void this.initRadarChart();
    void this.initRecentRecordList();
    void this.completeBasicInformation();
    this.pageLoaded = true;
  }

  /** Also after each deletion, which may come while an earlier list is still on its way. */
  async initRecentRecordList(): Promise<void> {
    const load = this.untilLeft(this.liteServerApis.getRecentUpdates());
    this.latestLoad = load;
    const list = await load;
    if (list && load === this.latestLoad) this.healthRecordList = list;
  }

  backToHealthRecord() {
    return this.replaceByRecordPage('health-record');
  }

  navToBasicInformationUpdate() {
    return this.openRecordPage('health-record/basic-information-update');
  }

  navToRecordManagement() {
    return this.openRecordPage('health-record/health-record-lite/record-management');
  }

  parseOcr() {
    return this.openRecordPage('health-record/index-report/report-ocr-upload');
  }
}
