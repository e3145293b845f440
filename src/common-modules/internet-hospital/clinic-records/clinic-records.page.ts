/*
 * Loads a cardholder's records on every entry and shows those of the chosen campus. The cardholder
 * comes first, since the hospital is asked by patient number; `ask` then fetches the records, and
 * `dated` prepares each for sorting. Subclasses supply these two along with the wording, the state
 * and what opening a record does.
 */
import { Directive, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { loaded } from '@shared/loading/loaded';
import type { ShownState } from '@theme/state-look';
import { type Observable, map, of, shareReplay, switchMap } from 'rxjs';
import { campuses } from '../campuses';
import type { Dated } from '../dated-records';
import { listIn } from '../his-answers';
import { HisGatewayServer, type HisPatient } from '../his-gateway.server';
import type { HisAppointmentRecord, HisGatewayResult, HisVisitRecord } from '../his-records';
import { type MedicalCardholder, MedicalCardholderServer } from '../medical-cardholder.server';
import { RegistrationDateUtils } from '../registration-date-utils';

const failure = '服务器出错啦~';

/** What the hospital has on the cardholder, by campus. Its kinds share the template `clinic-records.page.html`. */
@Directive()
export abstract class ClinicRecordsPage<T extends HisAppointmentRecord | HisVisitRecord> implements ViewWillEnter {
  protected readonly appNavCtrl = inject(AppNavController);
  protected readonly registrationServer = inject(HisGatewayServer);
  protected readonly dateUtils = inject(RegistrationDateUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly medicalCardServer = inject(MedicalCardholderServer);

  abstract readonly word: '预约' | '挂号';
  abstract readonly stateOf: (record: Dated<T>) => ShownState | undefined;
  /** Whether the row offers to `cancel` it. */
  readonly mayCancel: (record: Dated<T>) => boolean = () => false;
  /**
   * Optional because `mayCancel` refuses by default. A subclass that lets it return true has to
   * supply this too.
   */
  cancel?(record: Dated<T>): Promise<void>;
  abstract open(record: Dated<T>): Promise<unknown>;

  protected abstract ask(patient: HisPatient): Observable<(HisGatewayResult & { list?: T[] | null }) | null>;
  protected abstract dated(record: T): Dated<T>;

  readonly campuses = campuses;
  /** Tag of the chosen campus. */
  yqdm: string = campuses[0].tag;
  readonly records = loaded(() => this.load(), { failure });
  /** Asked for once an entry, and again only after a failure. */
  private cardholder!: Observable<MedicalCardholder | null>;
  protected patient?: HisPatient;
  /** A cardholder whom the hospital does not know by a number yet. */
  unknown?: MedicalCardholder | null;

  /**
   * Filters what is already loaded, so switching campus needs no request. A record whose `yqdm`
   * equals neither tag appears under neither campus.
   */
  get showList(): Dated<T>[] {
    return (this.records.value ?? []).filter(({ yqdm }) => yqdm === this.yqdm);
  }

  /**
   * The cardholder is set before the refresh, because `load` reads it. A new observable for each
   * entry picks up a patient number that was added in the editor meanwhile.
   */
  ionViewWillEnter(): void {
    this.cardholder = this.medicalCardServer.firstCardholder().pipe(shareReplay(1));
    void this.records.refresh();
  }

  private load(): Observable<Dated<T>[] | null> {
    return this.cardholder.pipe(
      switchMap((cardholder) => {
        // Undefined means that the number is known, null that there is no cardholder at all, and
        // an object is a cardholder without a number.
        this.unknown = cardholder?.patientId ? undefined : cardholder;
        // Nothing is asked without a number: a name alone could bring up the records of somebody
        // else who bears it. The empty list also clears rows from an earlier load.
        if (!cardholder?.patientId) return of([]);
        this.patient = { hzxm: cardholder.name, patid: cardholder.patientId };
        return this.recordsOf(this.patient);
      }),
    );
  }

  private recordsOf(patient: HisPatient): Observable<Dated<T>[] | null> {
    return this.ask(patient).pipe(
      map((answer) => {
        // A refusal is told here and does not fail the load; `listIn` then decides what to show.
        // An answer of null passes without a message.
        if (answer && !answer.success) void this.toastUtils.showToast(answer.message || failure);
        const list = listIn(answer, answer?.list);
        // Where the hospital says nothing, what is on the screen stays.
        if (!list) return this.records.value ?? null;
        return this.dateUtils.sort(
          list.map((record) => this.dated(record)),
          'desc',
        );
      }),
    );
  }
}
