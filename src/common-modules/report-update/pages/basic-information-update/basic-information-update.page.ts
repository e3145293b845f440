/*
 * Hosts the shared editor for one record and waits until it reports a save. It then reads the
 * basic data back from the server, puts them into the shared provider, and only after that goes
 * back. The order matters, because the lab sheet's page asks that provider when it is entered
 * again.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { BasicInformationEditorComponent } from '@shared/health-record/basic-information/basic-information-editor.component';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';

/** Completes what the judgement of lab values needs to know of the record's owner, and returns to the lab sheet. */
@Component({
  selector: 'basic-information-update-page',
  imports: [BasicInformationEditorComponent],
  template: `<basic-information-editor [healthRecordUserId]="healthRecordUserId" (saved)="returnToSheet()" />`,
})
export class ReportUpdateBasicInformationPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(HealthRecordServerApis);
  private readonly globalProvider = inject(HealthRecordGlobalProvider);
  private readonly underLoading = underLoading();

  readonly healthRecordUserId =
    this.appNavCtrl.getParams<'report-update/basic-information-update'>()!.healthRecordUserId;

  async returnToSheet(): Promise<void> {
    const load = () => this.serverApis.getBasicUserInfo(this.healthRecordUserId);
    const info = await this.underLoading(load, { message: '保存中...', onlyReads: true });
    // Without a reply the page stays open and the provider keeps what it had.
    if (info === undefined) return;
    // Only undefined was ruled out above, so a null reply, or one without recMain, is stored as an
    // empty record.
    this.globalProvider.updateBasicUserInfo(info?.recMain ?? {});
    this.appNavCtrl.back('/report-update/report-update-home');
  }
}
