import { Component, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { CampusEntry, registrationContext } from '../../campuses';
import { dayWindow } from '../../gateway-values';
import { listIn } from '../../his-answers';
import { HisGatewayServer } from '../../his-gateway.server';
import type { HisClinicDoctor } from '../../his-records';

/** What a department offers: its general clinic, and those of its experts. */
@Component({
  selector: 'outpatient-doctors-page',
  imports: [AppSharedModule],
  templateUrl: './outpatient-doctors.page.html',
})
export class OutpatientDoctorsPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly registrationServer = inject(HisGatewayServer);

  private readonly params = this.appNavCtrl.getParams<'internet-hospital/outpatient-doctors'>();
  readonly ksdm = this.params?.ksdm ?? '';
  readonly ksmc = this.params?.ksmc ?? '';
  private readonly hospitalCode = registrationContext.HOSPITAL;
  readonly isToday = registrationContext.ENTRY === CampusEntry.SameDay;
  readonly word = this.isToday ? '挂号' : '预约';
  readonly defaultAvatarUrl = settings.defaultAvatarUrl;

  readonly doctors = loaded(() => this.load(), { failure: '服务器出错啦~' });

  ionViewWillEnter(): void {
    if (this.ksdm === '') {
      void this.toastUtils.showToast('没有查询到相关科室');
      this.appNavCtrl.pop();
    } else if (!this.doctors.value) void this.doctors.refresh();
  }

  navToGeneralOutpatient() {
    const { ksdm, ksmc } = this;
    return this.appNavCtrl.push('internet-hospital/general-outpatient-source', { ksdm, ksmc });
  }

  navToZelkorinClinic(doctorDetail: HisClinicDoctor) {
    const { ysdm } = doctorDetail;
    return this.appNavCtrl.push('internet-hospital/zelkorin-clinic-source', { ysdm, doctorDetail });
  }

  /** A refusal means that nobody is there. */
  private load(): Observable<HisClinicDoctor[] | null> {
    const { ksdm, hospitalCode } = this;
    if (this.isToday) {
      const answer = this.registrationServer.getDbys({ ksdm }, hospitalCode);
      return answer.pipe(map((data) => listIn(data, data?.dbyss)));
    }
    const answer = this.registrationServer.getCzysxx({ ksdm, ...dayWindow(15) }, hospitalCode);
    return answer.pipe(map((data) => listIn(data, data?.czysxxs)));
  }
}
