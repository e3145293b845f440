import { Component, ViewChild, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type Observable, map } from 'rxjs';
import { CampusEntry, registrationContext } from '../../campuses';
import { ClinicSlotsComponent } from '../../components/clinic-slots/clinic-slots.component';
import { dayWindow } from '../../gateway-values';
import { listIn } from '../../his-answers';
import { HisGatewayServer } from '../../his-gateway.server';
import type { HisSourceSlot } from '../../his-records';

/** The hours of a department's general clinic. */
@Component({
  selector: 'general-outpatient-source-page',
  imports: [AppSharedModule, ClinicSlotsComponent],
  templateUrl: './general-outpatient-source.page.html',
})
export class GeneralOutpatientSourcePage implements ViewWillEnter {
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly params = inject(AppNavController).getParams<'internet-hospital/general-outpatient-source'>()!;
  private readonly entry = registrationContext.ENTRY;
  private readonly hospitalCode = registrationContext.HOSPITAL;

  readonly clinic = { type: '普通门诊', department: this.params.ksmc } as const;
  readonly ask = (): Observable<HisSourceSlot[] | null> => {
    const { ksdm } = this.params;
    if (this.entry === CampusEntry.SameDay) {
      const answer = this.registrationServer.getDbkshy({ ksdm }, this.hospitalCode);
      return answer.pipe(map((data) => listIn(data, data?.dbkshy)));
    }
    const answer = this.registrationServer.getYykshy({ ksdm, ...dayWindow(15) }, this.hospitalCode);
    return answer.pipe(map((data) => listIn(data, data?.his_YYKSHYs)));
  };

  @ViewChild(ClinicSlotsComponent) private readonly slots?: ClinicSlotsComponent;

  ionViewWillEnter(): void {
    this.slots?.refresh();
  }
}
