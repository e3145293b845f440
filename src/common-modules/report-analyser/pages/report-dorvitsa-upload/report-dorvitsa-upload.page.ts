import { Component, inject } from '@angular/core';
import { ErudaDebug } from '@core/debug/eruda-debug';
import { AppNavController } from '@core/navigation/app-nav-controller';
import record from '@icons/document-text-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { AnonymousReading } from '../../report-analyser.server';
import { DorvitsaConfirmStepComponent } from './dorvitsa-confirm-step.component';
import { DorvitsaLoadStepComponent } from './dorvitsa-load-step.component';
import { DorvitsaUploadStepComponent } from './dorvitsa-upload-step.component';
import type { ReportedPerson } from './person';

/**
 * From a photographed lab sheet to its interpretation for the users of a client organisation, who have no record here:
 * nothing is saved, and every visit begins anew.
 */
@Component({
  selector: 'report-dorvitsa-upload-page',
  imports: [AppSharedModule, DorvitsaConfirmStepComponent, DorvitsaLoadStepComponent, DorvitsaUploadStepComponent],
  templateUrl: './report-dorvitsa-upload.page.html',
})
export class DorvitsaReportUploadPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly erudaDebug = inject(ErudaDebug);

  /** The steps add what the person answers. */
  readonly userData: ReportedPerson = {
    ...this.appNavCtrl.getParams<'report-analyser/report-dorvitsa-upload'>()?.userData,
  };
  readonly record = record;
  step = 1;
  picList: string[] = [];
  ocrResult?: AnonymousReading;

  navToOcrHistoryList() {
    return this.appNavCtrl.push('report-analyser/ocr-history-list', { sfzh: this.userData.userId });
  }

  /** Counts towards the hidden switch of the debug console. */
  summonEruda(): void {
    this.erudaDebug.clickSummonEruda();
  }
}
