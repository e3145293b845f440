/*
 * Shows the start page of the short record and leads from it to the pages that add or manage
 * entries. Each entry to the page starts its loads anew. A choice in the menu comes back as a
 * module code, which is looked up in `recordModules` for the page to open.
 */
import { Component, inject } from '@angular/core';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { HealthIndicatorsComponent } from '../../../../components/health-indicators/health-indicators.component';
import { PatientBasicInformationComponent } from '../../../../components/patient-basic-information/patient-basic-information.component';
import { RecordSectionComponent } from '../../../../components/record-section/record-section.component';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { RecordHomePage } from '../../../../record-home.page';
import { RecordDayComponent } from '../../components/record-day/record-day.component';
import { RecordTypeSelectPopoverComponent } from '../../components/record-type-select-popover/record-type-select-popover.component';
import { LiteServerApis } from '../../lite.server';
import { type RecordModule, recordModules } from '../../record-modules';

/** The patient's own record at a glance: the person, the health indicators and what has been added lately. */
@Component({
  selector: 'health-record-lite-home-page',
  imports: [
    AppSharedModule,
    HealthIndicatorsComponent,
    PatientBasicInformationComponent,
    RecordDayComponent,
    RecordSectionComponent,
  ],
  templateUrl: './health-record-lite-home.page.html',
})
export class HealthRecordLiteHomePage extends RecordHomePage {
  readonly liteServerApis = inject(LiteServerApis);
  private readonly popoverUtils = inject(PopoverUtils);

  /**
   * The request carries no page number, so asking again would bring the same rows; the list
   * therefore ends with its first page.
   */
  readonly recentUpdates = pagedList(() => this.liteServerApis.getRecentUpdates(), { end: 'first page' });

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.recentUpdates);
  }

  /**
   * Ionic calls this on each entry, also on the way back from a page above this one, where the
   * constructor does not run again. The four loads are started without waiting for one another, so
   * none may rely on the result of another.
   */
  ionViewWillEnter(): void {
    void this.person.refresh();
    void this.initRadarChart();
    void this.recentUpdates.refresh();
    void this.completeBasicInformation();
  }

  /** The menu of what can be added, at the tapped button. */
  async showUpdatePopup(event: Event): Promise<void> {
    // The event goes along so that the popover can be placed at its target.
    await this.openUpdatePage(await this.popoverUtils.openPopover(RecordTypeSelectPopoverComponent, { event }));
  }

  /**
   * Code 6, for example, opens the operation editor. Without a code, or with one that the menu
   * does not list, no module is found and the page stays where it is.
   */
  async openUpdatePage(code?: RecordModule): Promise<void> {
    const module = recordModules.find((item) => item.code === code);
    if (module) await this.openRecordPage(module.url);
  }

  backToHealthRecord() {
    return this.replaceByRecordPage('health-record');
  }

  navToRecordManagement() {
    return this.openRecordPage('health-record/health-record-lite/record-management');
  }

  parseOcr() {
    return this.openRecordPage('health-record/index-report/report-ocr-upload');
  }
}
