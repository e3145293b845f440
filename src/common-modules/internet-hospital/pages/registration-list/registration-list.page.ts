import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of, switchMap } from 'rxjs';
import { campusCodeOf, campuses } from '../../campuses';
import { type Dated, dated, visitState } from '../../dated-records';
import { CardholderNeededComponent } from '../../components/cardholder-needed/cardholder-needed.component';
import { dayWindow } from '../../gateway-values';
import { listIn } from '../../his-answers';
import { HisGatewayServer, type HisPatient } from '../../his-gateway.server';
import type { HisVisitRecord } from '../../his-records';
import { type MedicalCardholder, MedicalCardholderServer } from '../../medical-cardholder.server';
import { RegistrationDateUtils } from '../../registration-date-utils';

const failure = '服务器出错啦~';

type Visit = Dated<HisVisitRecord>;

/** The cardholder's visits of the last thirty days, by campus. */
@Component({
  selector: 'registration-list-page',
  imports: [AppSharedModule, CardholderNeededComponent],
  templateUrl: './registration-list.page.html',
})
export class RegistrationListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly dateUtils = inject(RegistrationDateUtils);

  readonly campuses = campuses;
  readonly visitState = visitState;

  /** Tag of the chosen campus. */
  yqdm: string = campuses[0].tag;
  readonly visits = loaded(() => this.load(), { failure });
  private patient?: HisPatient;
  /** A cardholder whom the hospital does not know by a number yet. */
  unknown?: MedicalCardholder | null;

  get showList(): Visit[] {
    return (this.visits.value ?? []).filter(({ yqdm }) => yqdm === this.yqdm);
  }

  ionViewWillEnter(): void {
    if (!this.visits.value?.length) void this.visits.refresh();
  }

  open({ ghxh, yqdm }: Visit) {
    const detail = { ...this.patient, ghxh, yqdm: campusCodeOf(yqdm) };
    return this.appNavCtrl.push('internet-hospital/registration-detail', detail);
  }

  private load(): Observable<Visit[] | null> {
    return this.medicalCardServer.firstCardholder().pipe(
      switchMap((cardholder) => {
        this.unknown = cardholder?.patientId ? undefined : cardholder;
        if (!cardholder?.patientId) return of([]);
        this.patient = { hzxm: cardholder.name, patid: cardholder.patientId };
        return this.visitsOf(this.patient);
      }),
    );
  }

  private visitsOf(patient: HisPatient): Observable<Visit[] | null> {
    return this.registrationServer.getMzjlpat({ ...patient, ...dayWindow(-30), czybz: 1 }).pipe(
      map((answer) => {
        if (answer && !answer.success) void this.toastUtils.showToast(answer.message || failure);
        const list = listIn(answer, answer?.mzjzjls);
        if (!list) return null;
        const records = list.map((record) => dated(record, record.jzrq, record.jzsjd, this.dateUtils));
        return this.dateUtils.sort(records, 'desc');
      }),
    );
  }
}
