import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { CampusEntry, campusNameOf, registrationContext } from '../../campuses';
import type { HisSourceSlot } from '../../his-records';
import { MedicalCardholderServer } from '../../medical-cardholder.server';
import { type ClinicHours, OVER, RegistrationDateUtils } from '../../registration-date-utils';
import { UnsettledPayments } from '../../unsettled-payments';
import { askForCardholder } from '../cardholder-needed/cardholder-needed.component';
import { type ShownSlot, shownSlots } from './shown-slots';

/** What is being booked, as the registration form shows it. */
export interface RegistrationBasicInfo extends ClinicHours {
  time: string;
  /** Where to go. */
  campus?: string;
  type: '普通门诊' | '专家门诊';
  department?: string;
  /** Of an expert's clinic. */
  doctor?: string;
  fee?: number | string;
}

/** The hours of a clinic, to choose from. Its page has it `refresh` on every entry, since places go quickly. */
@Component({
  selector: 'clinic-slots',
  imports: [AppSharedModule],
  templateUrl: './clinic-slots.component.html',
})
export class ClinicSlotsComponent {
  /** Null where the hospital says nothing. */
  @Input({ required: true }) ask!: () => Observable<HisSourceSlot[] | null>;
  @Input({ required: true }) clinic!: Pick<RegistrationBasicInfo, 'type' | 'department' | 'doctor'>;

  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly dateUtils = inject(RegistrationDateUtils);
  private readonly unsettledPayments = inject(UnsettledPayments);
  private readonly underLoading = underLoading();
  private readonly askForCardholder = askForCardholder();

  readonly isForToday = registrationContext.ENTRY === CampusEntry.SameDay;
  readonly word = this.isForToday ? '挂号' : '预约';
  readonly slots = loaded(() => this.load(), { failure: '服务器出错啦~' });

  refresh(): void {
    void this.slots.refresh();
  }

  isOver({ yyrq: day, zzlxmc: hours }: ShownSlot): boolean {
    return this.dateUtils.isOver({ day, hours });
  }

  /** Who has not told in whose name to register is asked to, for a full slot too. */
  async getCardholderList(slot: ShownSlot): Promise<void> {
    if (this.isOver(slot)) return this.toastUtils.showToast(OVER);
    const cardholder = await this.underLoading(() => this.medicalCardServer.firstCardholder(), { onlyReads: true });
    if (cardholder === undefined) return;
    if (cardholder?.patientId) this.navToRegistrationForm(slot, cardholder.id, cardholder.patientId);
    else await this.askForCardholder(cardholder);
  }

  private navToRegistrationForm(slot: ShownSlot, holderId: Id, patid: Id): void {
    const { pbxh, zzlxid, zzlxmc: hours, yyrq: day, zje: fee } = slot;
    // The last place may be the one that this very patient has paid for, and that is still to be settled.
    const place = { campus: registrationContext.HOSPITAL, patid, pbmxxh: pbxh, zzlxid };
    if (slot.places <= 0 && !this.unsettledPayments.of(place)) return;
    const time = this.isForToday ? hours : `${day} ${hours}`;
    const basicInfo = { time, day, hours, campus: `${campusNameOf(place.campus)}院区`, ...this.clinic, fee };
    void this.appNavCtrl.push('internet-hospital/registration-form', { pbxh, zzlxid, holderId, basicInfo });
  }

  private load(): Observable<ShownSlot[] | null> {
    // Where the hospital says nothing, what is on the screen stays.
    return this.ask().pipe(
      map((list) => (list ? shownSlots(list, this.isForToday, this.dateUtils) : (this.slots.value ?? null))),
    );
  }
}
