/*
 * Loads the prescriptions of one visit each time the page is entered, and hands them to the
 * template through a loader that also carries the error texts. The visit number and the patient's
 * name come from the navigation parameters.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { isFlag } from '../../gateway-values';
import { carriedOut, onlyList } from '../../his-answers';
import { HisGatewayServer } from '../../his-gateway.server';
import type { HisPrescriptionRecord } from '../../his-records';

/** What the hospital has prescribed at one visit. */
@Component({
  selector: 'prescription-detail-page',
  imports: [AppSharedModule],
  templateUrl: './prescription-detail.page.html',
})
export class PrescriptionDetailPage implements ViewWillEnter {
  private readonly registrationServer = inject(HisGatewayServer);
  /**
   * The page cannot work without these parameters: load takes both values of its query from them.
   */
  private readonly params = inject(AppNavController).getParams<'internet-hospital/prescription-detail'>()!;

  readonly isFlag = isFlag;
  readonly prescriptions = loaded(() => this.load(), { refused: '获取处方信息失败', failure: '服务器出错啦' });

  ionViewWillEnter(): void {
    void this.prescriptions.refresh();
  }

  private load(): Observable<HisPrescriptionRecord[] | null> {
    const { hzxm, ghxh } = this.params;
    // The check of the whole answer comes first, because onlyList passes on nothing but the
    // records, or null, and a refusal could no longer be told from them.
    return this.registrationServer.getMzlzcfghxh({ hzxm, ghxh }).pipe(
      map(carriedOut),
      map((answer) => onlyList<HisPrescriptionRecord>(answer)),
    );
  }
}
