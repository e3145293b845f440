/*
 * Sends the ticked symptoms to the server, shows the matching drugs page by page, and leads from a
 * match to the catalogue's records of it. The symptoms are copied from the page parameters when
 * the page is created, and each page of the list is asked for with that same copy.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { ServerResponseComponent } from '../../components/server-response/server-response.component';
import { type MatchedDrug, SelfMedicationServer } from '../../self-medication.server';

/**
 * Types outside this table have no label.
 */
const drugTypes: Record<string, string> = { 0: '中药', 1: '西药', 2: '保健品' };

/** The drugs that match the symptoms, the best match first. */
@Component({
  selector: 'medication-list-page',
  imports: [AppSharedModule, ServerResponseComponent],
  templateUrl: './medication-list.page.html',
})
export class MedicationListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);
  private readonly toastUtils = inject(ToastUtils);

  /** As they were when the user asked, whatever is ticked on the way back. */
  private readonly symptomList = (this.appNavCtrl.getParams<'self-medication/medication-list'>()?.symptoms ?? []).map(
    ({ id: symptomId, degree }) => ({ symptomId, degree }),
  );
  /**
   * The paging brings pageNum and pageSize; the symptoms are added unchanged, so that later pages
   * continue the same search.
   */
  readonly medicationList = pagedList((page) =>
    this.selfMedicationServer.findCorrespondDrugByMap({ ...page, symptomList: this.symptomList }),
  );

  ionViewWillEnter(): void {
    // Coming back from a drug keeps the pages already loaded.
    if (!this.medicationList.isThere) void this.medicationList.refresh();
  }

  /**
   * A missing type is looked up as "undefined", finds nothing and gives an empty text, as an
   * unknown number does.
   */
  transferDrugType(drugType?: number): string {
    return drugTypes[drugType!] ?? '';
  }

  /** As it is written, without what the computer's own numbers add to it. */
  percentOf(score = 0): number {
    // Fifteen digits round the error away: 0.57 * 100 is 56.99999999999999 and becomes
    // "57.0000000000000". Number() then drops the zeros, leaving 57. A missing score counts as 0.
    return Number((score * 100).toPrecision(15));
  }

  navToLocalMedicationList({ drugIds }: MatchedDrug): void {
    // Null, missing or empty ids mean that the catalogue has no record, so the user is told
    // instead of being led to an empty page.
    if (drugIds) void this.appNavCtrl.push('self-medication/local-medication-list', { drugIds });
    else void this.toastUtils.showToast('对不起, 没有查询到本地相关药物信息');
  }
}
