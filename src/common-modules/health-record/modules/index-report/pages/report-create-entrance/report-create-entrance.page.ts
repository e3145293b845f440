/*
 * Offers the ways to start a report: choosing templates, reading a photograph, or going to the
 * unclassified files. Each of these goes through the inherited `openRecordPage`, which hands the
 * state of the current record on, so the next page works on the same person's record. `dummy`
 * opens no page and only shows a toast.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import cloudDownload from '@icons/cloud-download.svg';
import create from '@icons/create.svg';
import documents from '@icons/documents.svg';
import gitNetwork from '@icons/git-network.svg';
import server from '@icons/server.svg';
import watch from '@icons/watch.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { TileNamePipe } from '@shared/home/tile-name.pipe';
import { EntranceCardComponent, photoHint } from '../../../../components/entrance-card/entrance-card.component';
import { RecordPage } from '../../../../record.page';

/** How a new lab report gets into the record. */
@Component({
  selector: 'report-create-entrance-page',
  imports: [AppSharedModule, EntranceCardComponent, TileNamePipe],
  templateUrl: './report-create-entrance.page.html',
})
export class ReportCreateEntrancePage extends RecordPage {
  private readonly toastUtils = inject(ToastUtils);

  /**
   * A template can reach only members of its component, so the imported constants are repeated as
   * fields.
   */
  readonly photoHint = photoHint;
  readonly createIcon = create;
  /**
   * An entry holds just a name and an icon, with no path to open.
   */
  readonly plans = [
    { name: 'HIS直连', icon: server },
    { name: '智能硬件', icon: watch },
    { name: 'APP导入', icon: cloudDownload },
    { name: '平台互联', icon: gitNetwork },
  ];
  readonly unclassifiedIcon = documents;

  navToExamTemplateFilter() {
    return this.openRecordPage('health-record/index-report/exam-template-filter');
  }

  parseOcr() {
    return this.openRecordPage('health-record/index-report/report-ocr-upload');
  }

  navToUnclassifiedFiles() {
    return this.openRecordPage('health-record/unclassified-file/unclassified-file-list');
  }

  /**
   * The toast's result is dropped on purpose, since nothing here waits for it.
   */
  dummy(): void {
    void this.toastUtils.showToast('功能即将上线，敬请期待！');
  }
}
