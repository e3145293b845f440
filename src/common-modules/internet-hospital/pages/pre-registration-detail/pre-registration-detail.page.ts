import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { campusNameOf } from '../../campuses';
import { cancelAppointment } from '../../cancel-appointment';
import { type Dated, appointmentState, clinicFacts, dated, mayCancel } from '../../dated-records';
import { isFlag } from '../../gateway-values';
import { carriedOut } from '../../his-answers';
import { HisGatewayServer, type HisPatient } from '../../his-gateway.server';
import type { HisAppointmentRecord } from '../../his-records';
import { RegistrationDateUtils } from '../../registration-date-utils';

export interface PreRegistrationDetailParams extends HisPatient {
  yyxh: Id;
  /** Code of the campus. */
  yqdm?: string;
  /** The appointment has just been made: back leads to where one makes them. */
  backToHome?: boolean;
}

@Component({
  selector: 'pre-registration-detail-page',
  imports: [AppSharedModule],
  templateUrl: './pre-registration-detail.page.html',
})
export class PreRegistrationDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly dateUtils = inject(RegistrationDateUtils);
  private readonly cancelAppointment = cancelAppointment(() => this.appointment.renew());

  private readonly params = this.appNavCtrl.getParams<'internet-hospital/pre-registration-detail'>()!;
  readonly campusName = campusNameOf(this.params.yqdm);
  readonly mayCancel = mayCancel;
  readonly appointment = loaded(() => this.load(), { failure: '服务器出错啦~' });

  constructor() {
    if (this.params.backToHome) wayBack(() => this.appNavCtrl.back('internet-hospital/registration-home'));
  }

  ionViewWillEnter(): void {
    void this.appointment.refresh();
  }

  factsOf(appointment: Dated<HisAppointmentRecord>): Facts {
    return [
      ['挂号人', this.params.hzxm],
      ['就诊卡号', appointment.bxh],
      ['手机号', appointment.lxdh],
      ['预约日期', `${appointment.day} ${appointment.hours}`],
      ...clinicFacts('预约', appointment, this.params.yqdm),
      ['预约号序', appointment.yyhx],
      ['费用', `${appointment.zje ?? ''}元`, 'price'],
      ['就诊状态', appointmentState(appointment)?.text],
    ];
  }

  /** Recorded or confirmed. */
  isExpected({ yyzt }: HisAppointmentRecord): boolean {
    return isFlag(yyzt, 0) || isFlag(yyzt, 1);
  }

  cancel({ day }: Dated<HisAppointmentRecord>): Promise<void> {
    const { patid, hzxm, yyxh, yqdm } = this.params;
    return this.cancelAppointment({ patid, yyxh, hzxm }, day, yqdm);
  }

  private load(): Observable<Dated<HisAppointmentRecord> | null> {
    const { hzxm, yyxh, yqdm } = this.params;
    return this.registrationServer.getHzyyxxyyxh({ hzxm, yyxh }, yqdm).pipe(
      map(carriedOut),
      map((answer) => {
        // The hospital drops what is cancelled or over.
        const record = answer.mzyyxxs?.[0];
        return record ? dated(record, record.ghrq, record.yysjd, this.dateUtils) : null;
      }),
    );
  }
}
