import { Injectable, inject } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, required } from '@core/http/server-reply';
import { OpenPayments } from '@core/payment/open-payments';
import type { OrderState } from '@core/payment/payment';
import type { PageRequest } from '@shared/lists/paged-list';
import { map, tap } from 'rxjs';
import { type CommodityTexts, textsIn } from '../../commodity-texts';
import { isGranted } from '../../mall-server-utils';
import type { ExamItem, ExamItemCategory } from './exam-items';

/** As the server sends it: the texts are JSON. */
type AsSent<T> = Omit<T, 'description'> & { description?: string | null };

/** A package in a list. Prices are in yuan. */
export interface ExamPackageSummary {
  id: Id;
  name: string;
  pic?: string | null;
  thumbnail?: string | null;
  /** What it costs at least. */
  price?: number | string | null;
  /** How many have bought it. */
  purchaseQuantity?: number | string | null;
  description: CommodityTexts;
}

export interface ExamPackageDetail {
  name: string;
  pic?: string | null;
  price?: number | string | null;
  packageCommodityId: Id;
  /** Missing where another feature recommends the package. */
  description?: CommodityTexts;
  packages?: ExamItemCategory[] | null;
}

/** Only one of the two, and neither for the mall's own order. */
export interface PackageSort {
  asc?: string;
  desc?: string;
}

/** A day on which a hospital examines, and how many more people it takes. */
export interface NumberPoolDay {
  /** "yyyy-MM-dd" */
  appointmentTime: string;
  number?: number | string | null;
  startTime?: string | null;
  endTime?: string | null;
}

export interface ExamHospital {
  id: Id;
  name: string;
  address?: string | null;
}

/** The hospital of an appointment. */
export interface ExamHospitalChoice {
  hospitalId: Id;
  hospitalName: string;
  hospitalAddress?: string | null;
}

export const choiceOf = ({ id, name, address }: ExamHospital): ExamHospitalChoice => ({
  hospitalId: id,
  hospitalName: name,
  hospitalAddress: address,
});

/** An appointment, as the orders of examinations show it. */
export interface ExamOrderRecord {
  orderId: Id;
  orderNo: string;
  state: OrderState;
  packageName: string;
  baseExamProjectList?: ExamItem[] | null;
  /** Chosen beside the package. */
  customizedExamProjectList?: ExamItem[] | null;
  payMoney: number | string;
  /** "yyyy-MM-dd" */
  appointmentTime: string;
  address?: string | null;
}

export interface ExamOrderDetail extends ExamOrderRecord {
  /** "星期五" */
  week?: string | null;
  /** Of the person who is examined. */
  name?: string | null;
  phone?: string | null;
  idCard?: string | null;
  marriageFlag?: boolean | null;
  /** Of the voucher that was used. */
  faceValue?: number | string | null;
  invitationCode?: string | null;
  /** How the report is handed over: in person (1), or by the app (2). */
  getMethod?: number | null;
}

/** Examinations in packages: what there is, where and when, and what was booked. Orders are placed by `OrderServerApis`. */
@Injectable({ providedIn: 'root' })
export class MedicalExamPackageServerApis extends ServerApis {
  private readonly openPayments = inject(OpenPayments);

  findCommodityPackage(query: PageRequest & PackageSort) {
    return this.rowsOrRefusal<AsSent<ExamPackageSummary>>(
      'GET',
      'j',
      'storeCommodityDetail/findCommodityPackage',
      query,
    ).pipe(map((rows) => rows.map((row): ExamPackageSummary => ({ ...row, description: textsIn(row.description) }))));
  }

  /** Without an id the server chooses one. */
  getPersonalizedPackageItem(storeCommodityDetailId?: Id) {
    const url = 'storeCommodityDetail/getPersonalizedPackageItem';
    return this.dataOrRefusal<AsSent<ExamPackageDetail>>('GET', 'j', url, { storeCommodityDetailId }).pipe(
      map((found): ExamPackageDetail => ({ ...found, description: textsIn(found.description) })),
    );
  }

  /** What can be examined beside a package. `hasRadiation` 0: nothing with x-rays. */
  customizedExaminationItemList(query: { selectedStoreCommodityDetails: string; hasRadiation?: 0 }) {
    const url = 'storeCommodityDetail/customizedExaminationItemList';
    return this.outcome<{ list?: ExamItemCategory[] | null }>('POST', 'j', url, query, isGranted).pipe(
      map(({ list }) => list ?? []),
    );
  }

  /** Yuan, for all of them. */
  getPriceByStoreCommodityDetailId(ids: string) {
    const url = 'storeCommodityDetail/getPriceByStoreCommodityDetailId';
    return this.dataOrRefusal<{ totalPrice?: number | string }>('GET', 'j', url, { ids }).pipe(
      map(({ totalPrice }) => required(totalPrice)),
    );
  }

  /** Without a hospital the server chooses one. */
  getAppointmentCalendar(query: { hospitalId: Id | null; storeCommodityDetailIds: string }) {
    const url = 'vtqPhysicalExaminationNumberPool/getAppointmentCalendar';
    return this.outcome<{ list?: NumberPoolDay[] | null; hospitalDetail?: ExamHospital | null }>(
      'POST',
      'r',
      url,
      query,
      isGranted,
    );
  }

  getHospitalInfo() {
    return this.outcome<{ list?: ExamHospital[] | null }>('PUT', 'r', 'orgInfo/getHospitalInfo', {}, isGranted).pipe(
      map(({ list }) => list ?? []),
    );
  }

  /** All of them. */
  myExamOrderList() {
    const url = 'storeOrder/myExamOrderList';
    return this.outcome<{ list?: ExamOrderRecord[] | null }>('POST', 'j', url, {}, isGranted).pipe(
      map(({ list }) => list ?? []),
      tap((orders) => this.openPayments.compare(orders)),
    );
  }

  examOrderDetail(orderId: Id) {
    const url = 'storeOrder/examOrderDetail';
    return this.outcome<{ detail?: ExamOrderDetail | null }>('POST', 'j', url, { orderId }, isGranted).pipe(
      map(({ detail }) => detail),
      tap((order) => order && this.openPayments.compare([order])),
    );
  }
}
