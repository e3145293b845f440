import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { LocalStorageBase } from '@core/state/local-storage';
import type { HeldRegistration } from './his-gateway.server';

/** What a patient pays for: some hours, or an appointment. */
export interface PaidPlace {
  /** Code of the campus. */
  campus?: string;
  patid: Id;
  pbmxxh?: Id;
  zzlxid?: Id;
  yyxh?: Id;
}

export interface UnsettledPayment {
  held: HeldRegistration;
  tradeNo: string;
}

/** Registrations whose money is with Alipay, kept until the hospital has settled them: nobody may pay for them again. */
@Injectable({ providedIn: 'root' })
export class UnsettledPayments {
  private readonly storage = inject(LocalStorageBase);

  of(place: PaidPlace): UnsettledPayment | null {
    const kept = this.storage.getItem<Partial<UnsettledPayment>>(keyOf(place));
    // One that is damaged can never be settled, and would keep the patient from registering.
    return kept?.held?.sjh && kept.tradeNo ? (kept as UnsettledPayment) : null;
  }

  keep(place: PaidPlace, payment: UnsettledPayment): void {
    this.storage.setItem(keyOf(place), payment);
  }

  forget(place: PaidPlace): void {
    this.storage.removeItem(keyOf(place));
  }
}

const keyOf = ({ campus, patid, pbmxxh, zzlxid, yyxh }: PaidPlace) =>
  ['unsettled-registration', campus, patid, pbmxxh, zzlxid, yyxh].join('_');
