import { Injectable } from '@angular/core';
import type { Id, Sent } from '@core/http/server-reply';
import { type Observable, map } from 'rxjs';
import { EncipheredServerApis } from './encipherment';
import type {
  HisAppointmentRecord,
  HisClinicDoctor,
  HisDepartment,
  HisGatewayResult,
  HisPatientInfo,
  HisQueueRecord,
  HisSourceSlot,
  HisVisitRecord,
} from './his-records';

/** The days that a list covers, as `dayWindow` gives them. */
export interface DayWindow {
  ksrq: string;
  jsrq: string;
}

/** Whom an action is about. */
export interface HisPatient {
  hzxm: string;
  patid: Id;
}

/** Sent whole when the hospital opens a file for somebody. */
export interface NewPatientFile {
  hzxm: string;
  /** Resident identity number. */
  zjh: string;
  lxdh: string;
  sex: '男' | '女';
  /** "yyyyMMdd" */
  birth: string;
  /** 1: the document is a resident identity card. */
  zjlx: 1;
}

/** An appointment or a registration that is paid for is named where there is one already. */
interface Settlement {
  patid: Id;
  yyxh?: Id;
}

/** A registration that the hospital holds until it is paid for. */
export interface HeldRegistration {
  ghxh: Id;
  /** Number of the receipt. */
  sjh: Id;
  zje: number | string;
  /** What is left to pay. */
  yfje: number | string;
}

/** What the hospital has to say; null where it says nothing. `carriedOut` tells a refusal from a success. */
export type HisAnswer<T = object> = Observable<(HisGatewayResult & T) | null>;

const accessInterface = 'internetHospitalInterface/accessInterface';

/**
 * The hospital's own system, behind the platform's gateway: one operation, and an action code for all that it does.
 * Actions about a campus take its code last; without one, the hospital decides.
 */
@Injectable({ providedIn: 'root' })
export class HisGatewayServer extends EncipheredServerApis {
  // Departments, doctors and the places they have left

  getCzdbksxx(campus?: string) {
    return this.ask<{ czdbksxxs?: HisDepartment[] | null }>('GETCZDBKSXX', undefined, campus);
  }
  getCzksxx(days: DayWindow, campus?: string) {
    return this.ask<{ czksxxs?: HisDepartment[] | null }>('GETCZKSXX', days, campus);
  }
  getDbys(params: { ksdm: Id }, campus?: string) {
    return this.ask<{ dbyss?: HisClinicDoctor[] | null }>('GETDBYS', params, campus);
  }
  getCzysxx(params: { ksdm: Id } & DayWindow, campus?: string) {
    return this.ask<{ czysxxs?: HisClinicDoctor[] | null }>('GETCZYSXX', params, campus);
  }
  getDbkshy(params: { ksdm: Id }, campus?: string) {
    return this.ask<{ dbkshy?: HisSourceSlot[] | null }>('GETDBKSHY', params, campus);
  }
  getYykshy(params: { ksdm: Id } & DayWindow, campus?: string) {
    return this.ask<{ his_YYKSHYs?: HisSourceSlot[] | null }>('GETYYKSHY', params, campus);
  }
  getDbyshy(params: { ysdm: Id }, campus?: string) {
    return this.ask<{ dbyshys?: HisSourceSlot[] | null }>('GETDBYSHY', params, campus);
  }
  getYyyshy(params: { ysdm: Id } & DayWindow, campus?: string) {
    return this.ask<{ yyyshys?: HisSourceSlot[] | null }>('GETYYYSHY', params, campus);
  }

  // Appointments and registrations

  putMzyy(params: HisPatient & { pbxh: Id; zzlxid: Id; yyhx: 0; lxdh: string }, campus?: string) {
    return this.askSecretly<{ yyxh?: Id }>('PUTMZYY', params, campus);
  }
  putMzyyqx(params: HisPatient & { yyxh: Id }, campus?: string) {
    return this.ask('PUTMZYYQX', params, campus);
  }
  /** Holds a registration until it is paid for. */
  putGhys(params: HisPatient & Settlement & { pbmxxh: Id; zzlxid?: Id; isynzh: 0; iszfjs: 1 }, campus?: string) {
    return this.askSecretly<HeldRegistration>('PUTGHYS', params, campus);
  }
  /** Tells the hospital that a registration is paid for. */
  putGhjs(
    params: Settlement & {
      ghxh: Id;
      sjh: Id;
      zje: number | string;
      yfje: number | string;
      zffs: 1;
      iszfjs: 1;
      zfje: number | string;
      zflsh: string;
    },
    campus?: string,
  ) {
    return this.askSecretly<{ ghxh?: Id }>('PUTGHJS', params, campus);
  }
  getHzyyxxpat(params: HisPatient & DayWindow & { rqlx: 1 }) {
    return this.askSecretly<{ mzyyxxs?: HisAppointmentRecord[] | null }>('GETHZYYXXPAT', params);
  }
  getHzyyxxyyxh(params: { hzxm: string; yyxh: Id }, campus?: string) {
    return this.askSecretly<{ mzyyxxs?: HisAppointmentRecord[] | null }>('GETHZYYXXYYXH', params, campus);
  }
  getMzjlpat(params: HisPatient & DayWindow & { czybz: 1 }) {
    return this.askSecretly<{ mzjzjls?: HisVisitRecord[] | null }>('GETMZJLPAT', params);
  }
  getMzjlghxh(params: HisPatient & { ghxh: Id }, campus?: string) {
    return this.askSecretly<{ mzjzjls?: HisVisitRecord[] | null }>('GETMZJLGHXH', params, campus);
  }
  getMzpdpat(params: HisPatient) {
    return this.ask<{ mzpds?: HisQueueRecord[] | null }>('GETMZPDPAT', params);
  }
  /** The prescriptions are the `onlyList` of the answer, whatever the hospital calls it. */
  getMzlzcfghxh(params: { hzxm: string; ghxh: Id }) {
    return this.ask('GETMZLZCFGHXH', params);
  }

  // Patients' files

  getMzhzzjh(params: { hzxm: string; zjh: string }) {
    return this.askSecretly<{ patinfos?: HisPatientInfo[] | null }>('GETMZHZZJH', params);
  }
  getMzhzpatid(params: HisPatient) {
    return this.askSecretly<{ patinfos?: HisPatientInfo[] | null }>('GETMZHZPATID', params);
  }
  putHzjd(file: NewPatientFile) {
    return this.askSecretly<{ patid?: Id }>('PUTHZJD', file);
  }
  putHzxxgx(params: HisPatient & { lxdh: string }) {
    return this.askSecretly('PUTHZXXGX', params);
  }

  /** The order that Alipay is to carry out, or why there is none. */
  payInterface(orderNo: Id, totalAmount: number | string, title?: string) {
    const order = { orderNo, payMethod: 'alipay', title: title || '支付信息', totalAmount };
    return this.data<{ biz_content?: { paystr: string }; msg?: string }>(
      'POST',
      'l',
      'internetHospitalInterface/payInterface',
      order,
    );
  }

  private ask<T extends Sent<T>>(action: string, params?: object, campus?: string): HisAnswer<T> {
    return this.reply('POST', 'l', accessInterface, envelope(action, params, campus)).pipe(
      map(({ data }) => (data as (HisGatewayResult & T) | undefined) ?? null),
    );
  }

  private askSecretly<T extends Sent<T>>(action: string, params: object, campus?: string): HisAnswer<T> {
    return this.enciphered('POST', 'l', accessInterface, envelope(action, params, campus)).pipe(
      map(({ data }) => (data as (HisGatewayResult & T) | undefined) || null),
    );
  }
}

/** JSON leaves out what has no value. */
const envelope = (action: string, params?: object, campus?: string) => ({
  action,
  yydm: campus || undefined,
  params,
});
