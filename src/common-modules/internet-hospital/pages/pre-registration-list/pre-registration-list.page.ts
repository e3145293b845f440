import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of, shareReplay, switchMap } from 'rxjs';
import { campusCodeOf, campuses } from '../../campuses';
import { cancelAppointment } from '../../cancel-appointment';
import { type Dated, appointmentState, dated, mayCancel } from '../../dated-records';
import { CardholderNeededComponent } from '../../components/cardholder-needed/cardholder-needed.component';
import { dayWindow } from '../../gateway-values';
import { listIn } from '../../his-answers';
import { HisGatewayServer, type HisPatient } from '../../his-gateway.server';
import type { HisAppointmentRecord } from '../../his-records';
import { type MedicalCardholder, MedicalCardholderServer } from '../../medical-cardholder.server';
import { RegistrationDateUtils } from '../../registration-date-utils';

const failure = '服务器出错啦~';

type Appointment = Dated<HisAppointmentRecord>;

/** The cardholder's appointments from today on, by campus. */
@Component({
  selector: 'pre-registration-list-page',
  imports: [AppSharedModule, CardholderNeededComponent],
  templateUrl: './pre-registration-list.page.html',
})
export class PreRegistrationListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly dateUtils = inject(RegistrationDateUtils);
  private readonly cancelAppointment = cancelAppointment();

  readonly campuses = campuses;
  readonly appointmentState = appointmentState;
  readonly mayCancel = mayCancel;

  /** Tag of the chosen campus. */
  yqdm: string = campuses[0].tag;
  readonly appointments = loaded(() => this.load(), { failure });
  /** Asked for once an entry, and again only after a failure. */
  private cardholder!: Observable<MedicalCardholder | null>;
  private patient?: HisPatient;
  /** A cardholder whom the hospital does not know by a number yet. */
  unknown?: MedicalCardholder | null;

  get showList(): Appointment[] {
    return (this.appointments.value ?? []).filter(({ yqdm }) => yqdm === this.yqdm);
  }

  ionViewWillEnter(): void {
    this.cardholder = this.medicalCardServer.firstCardholder().pipe(shareReplay(1));
    void this.appointments.refresh();
  }

  open({ yyxh, yqdm }: Appointment) {
    const detail = { ...this.patient, yyxh, yqdm: campusCodeOf(yqdm) };
    return this.appNavCtrl.push('internet-hospital/pre-registration-detail', detail);
  }

  async cancel({ yyxh, yqdm, day }: Appointment): Promise<void> {
    const appointment = { ...this.patient!, yyxh };
    if (await this.cancelAppointment(appointment, day, campusCodeOf(yqdm))) await this.appointments.renew();
  }

  private load(): Observable<Appointment[] | null> {
    return this.cardholder.pipe(
      switchMap((cardholder) => {
        this.unknown = cardholder?.patientId ? undefined : cardholder;
        if (!cardholder?.patientId) return of([]);
        this.patient = { hzxm: cardholder.name, patid: cardholder.patientId };
        return this.appointmentsOf(this.patient);
      }),
    );
  }

  private appointmentsOf(patient: HisPatient): Observable<Appointment[] | null> {
    return this.registrationServer.getHzyyxxpat({ ...patient, ...dayWindow(30), rqlx: 1 }).pipe(
      map((answer) => {
        if (answer && !answer.success) void this.toastUtils.showToast(answer.message || failure);
        const list = listIn(answer, answer?.mzyyxxs);
        // Where the hospital says nothing, what is on the screen stays.
        if (!list) return this.appointments.value ?? null;
        const records = list.map((record) => dated(record, record.ghrq, record.yysjd, this.dateUtils));
        return this.dateUtils.sort(records, 'desc');
      }),
    );
  }
}
