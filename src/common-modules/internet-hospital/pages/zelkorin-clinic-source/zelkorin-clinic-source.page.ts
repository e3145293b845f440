/*
 * Supplies an expert's clinic hours to the slots component and has them fetched anew whenever the
 * page is entered. The campus entry, read once when the page is created, decides between the
 * same-day request and the one over a span of days. Both replies go through `listIn`, so that the
 * caller of `ask` gets the same kind of list either way.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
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

/** The hours of an expert's clinic. */
@Component({
  selector: 'zelkorin-clinic-source-page',
  imports: [AppSharedModule, ClinicSlotsComponent],
  templateUrl: './zelkorin-clinic-source.page.html',
})
export class ZelkorinClinicSourcePage implements ViewWillEnter {
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly params = inject(AppNavController).getParams<'internet-hospital/zelkorin-clinic-source'>()!;
  private readonly entry = registrationContext.ENTRY;
  private readonly hospitalCode = registrationContext.HOSPITAL;

  readonly doctor = this.params.doctorDetail;
  readonly defaultAvatarUrl = settings.defaultAvatarUrl;
  readonly clinic = { type: '专家门诊', department: this.doctor?.ksmc, doctor: this.doctor?.ysmc } as const;
  /**
   * An arrow function keeps `this` bound to the page when `ask` is handed on and called from
   * elsewhere.
   */
  readonly ask = (): Observable<HisSourceSlot[] | null> => {
    const { ysdm } = this.params;
    if (this.entry === CampusEntry.SameDay) {
      const answer = this.registrationServer.getDbyshy({ ysdm }, this.hospitalCode);
      return answer.pipe(map((data) => listIn(data, data?.dbyshys)));
    }
    // Unlike the same-day request, this one needs a span: on 31 January 2024 `dayWindow(15)` gives
    // 20240131 to 20240215.
    const answer = this.registrationServer.getYyyshy({ ysdm, ...dayWindow(15) }, this.hospitalCode);
    return answer.pipe(map((data) => listIn(data, data?.yyyshys)));
  };

  @ViewChild(ClinicSlotsComponent) private readonly slots?: ClinicSlotsComponent;

  ionViewWillEnter(): void {
    // The view child is undefined until the template has rendered it; an entry before that
    // refreshes nothing.
    this.slots?.refresh();
  }
}
