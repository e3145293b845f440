import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import type { RegistrationBasicInfo } from './components/clinic-slots/clinic-slots.component';
import type { HeldRegistration } from './his-gateway.server';

/** What a patient pays for: some hours, or an appointment. */
export interface PaidPlace {
  /** Code of the campus. */
  campus?: string;
  patid: Id;
  /** The patient's name. */
  hzxm: string;
  pbmxxh?: Id;
  zzlxid?: Id;
  yyxh?: Id;
  /** What is being booked, for the user to read. */
  basicInfo?: RegistrationBasicInfo;
}

type PlaceKey = Omit<PaidPlace, 'hzxm' | 'basicInfo'>;

const PLACES = 'unsettled-registration-places';

interface UnsettledPayment {
  held: HeldRegistration;
  /** Of the trade, once Alipay has said that it has the money. */
  tradeNo?: string;
  /** How often Alipay was asked for the money, and has not said what came of it. */
  unanswered?: number;
}

/**
 * Registrations whose money Alipay has, or may have, until the hospital has settled them. A new receipt could be paid as
 * well, the one that is kept here only once. Kept in the storage, since phones end apps that wait behind another one.
 */
@Injectable({ providedIn: 'root' })
export class UnsettledPayments {
  private readonly storage = inject(LocalStorageBase);
  private readonly stateService = inject(StateService);

  /**
   * Where the user in has paid, or may have, the latest first. The hospital lists no registration before it is settled, and
   * whoever finds none pays for another.
   */
  get places(): PaidPlace[] {
    return this.allPlaces.filter(({ userId }) => userId === this.userId).map(({ place }) => place);
  }

  of(place: PlaceKey): UnsettledPayment | null {
    const kept = this.storage.getItem<Partial<UnsettledPayment>>(keyOf(place));
    // One that is damaged can never be settled, and would keep the patient from registering.
    return kept?.held?.sjh ? (kept as UnsettledPayment) : null;
  }

  /** Alipay is asked for the money. */
  begin(place: PaidPlace, held: HeldRegistration): void {
    const { unanswered = 0, ...kept } = this.of(place) ?? {};
    this.keep(place, { ...kept, held, unanswered: unanswered + 1 });
    this.storage.setItem(PLACES, [{ userId: this.userId, place }, ...this.placesBeside(place)]);
  }

  /** Alipay has the money. */
  paid(place: PaidPlace, held: HeldRegistration, tradeNo: string): void {
    this.keep(place, { held, tradeNo });
  }

  /** Alipay has said that it did not get the money, this time. */
  cameToNothing(place: PaidPlace): void {
    const kept = this.of(place);
    if (!kept || kept.tradeNo) return;
    const unanswered = (kept.unanswered ?? 1) - 1;
    if (unanswered) this.keep(place, { ...kept, unanswered });
    else this.forget(place);
  }

  forget(place: PaidPlace): void {
    this.storage.removeItem(keyOf(place));
    this.storage.setItem(PLACES, this.placesBeside(place));
  }

  private get userId(): string {
    return String(this.stateService.getState(userDetailInfoState.stateName).userId);
  }

  private get allPlaces(): { userId: string; place: PaidPlace }[] {
    return this.storage.getItem<{ userId: string; place: PaidPlace }[]>(PLACES) ?? [];
  }

  private placesBeside(place: PaidPlace) {
    return this.allPlaces.filter((other) => keyOf(other.place) !== keyOf(place));
  }

  private keep(place: PaidPlace, payment: UnsettledPayment): void {
    this.storage.setItem(keyOf(place), payment);
  }
}

const keyOf = ({ campus, patid, pbmxxh, zzlxid, yyxh }: PlaceKey) =>
  ['unsettled-registration', campus, patid, pbmxxh, zzlxid, yyxh].join('_');
