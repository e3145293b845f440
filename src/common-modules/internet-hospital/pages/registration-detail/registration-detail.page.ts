/*
 * Shows one visit as a list of facts and leads on to its prescriptions or the queue. Each entry
 * asks the hospital for the visit again, gives the first record its day and hours, and keeps the
 * previous one if the answer holds none. The facts are worked out from that dated record together
 * with the navigation parameters, which the page cannot do without.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { type Dated, clinicFacts, dated, visitState } from '../../dated-records';
import { isFlag } from '../../gateway-values';
import { carriedOut } from '../../his-answers';
import { HisGatewayServer, type HisPatient } from '../../his-gateway.server';
import type { HisVisitRecord } from '../../his-records';
import { RegistrationDateUtils } from '../../registration-date-utils';

export interface RegistrationDetailParams extends HisPatient {
  ghxh: Id;
  /** Code of the campus. */
  yqdm?: string;
  /** The registration has just been paid for: back leads to where one registers. */
  backToHome?: boolean;
}

@Component({
  selector: 'registration-detail-page',
  imports: [AppSharedModule],
  templateUrl: './registration-detail.page.html',
})
export class RegistrationDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly dateUtils = inject(RegistrationDateUtils);

  private readonly params = this.appNavCtrl.getParams<'internet-hospital/registration-detail'>()!;
  readonly isFlag = isFlag;
  readonly visit = loaded(() => this.load(), { failure: '服务器出错啦~' });

  constructor() {
    // Right after a payment, plain back would return to the steps of a registration that is
    // already done. Without the flag the usual way back stays in force.
    if (this.params.backToHome) wayBack(() => this.appNavCtrl.back('internet-hospital/registration-home'));
  }

  ionViewWillEnter(): void {
    void this.visit.refresh();
  }

  /** What is still open stands out. */
  factsOf(visit: Dated<HisVisitRecord>): Facts {
    const state = visitState(visit);
    // Code 0 alone is not enough, since an expired visit has it too; enable tells whether its time
    // is still to come. For 20240304 seen on 5 March the text is 已过期, without a badge.
    const isAhead = isFlag(visit.jzbz, 0) && visit.enable;
    // The order is that of the page. The third entry of a row is its look, and an empty one leaves
    // the fact plain. The payment code may be 0 or '0'; a code that is neither 0 nor 1 shows an
    // empty payment state rather than a guess. The look of a visit that is ahead relies on
    // visitState knowing code 0.
    return [
      ['挂号人', this.params.hzxm],
      ['就诊卡号', visit.bxh],
      ['挂号时间', `${visit.day} ${visit.hours}`],
      ...clinicFacts('挂号', visit, this.params.yqdm),
      ['费用', `${visit.zje ?? ''}元`, 'price'],
      isFlag(visit.jsbz, 0)
        ? ['支付状态', '未付款', 'badge waiting']
        : ['支付状态', isFlag(visit.jsbz, 1) ? '已付款(线上支付)' : ''],
      ['就诊状态', state?.text, isAhead ? `badge ${state!.look}` : ''],
    ];
  }

  openPrescriptions() {
    // Prescriptions belong to the visit, so its number goes along; the queue below is opened for
    // the patient and needs none.
    const { hzxm, ghxh } = this.params;
    return this.appNavCtrl.push('internet-hospital/prescription-detail', { hzxm, ghxh });
  }

  openQueue() {
    const { patid, hzxm } = this.params;
    return this.appNavCtrl.push('internet-hospital/waiting-consulting-detail', { patid, hzxm });
  }

  private load(): Observable<Dated<HisVisitRecord> | null> {
    const { patid, hzxm, ghxh, yqdm } = this.params;
    // The campus goes beside the query, not in it, and may be undefined when the page was opened
    // without one.
    return this.registrationServer.getMzjlghxh({ patid, hzxm, ghxh }, yqdm).pipe(
      map(carriedOut),
      map((answer) => {
        const record = answer.mzjzjls?.[0];
        // An accepted answer without a record keeps the visit already on show, so a refresh does
        // not blank the page. On the first load there is nothing to keep, and the result is null.
        return record ? dated(record, record.jzrq, record.jzsjd, this.dateUtils) : (this.visit.value ?? null);
      }),
    );
  }
}
