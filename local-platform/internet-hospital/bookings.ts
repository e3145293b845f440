import { settings } from '../../src/core/environment/settings.local';
import { daysAgo } from '../framework/days';
import { Refusal, callback, operation, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Hours, hoursBySerial, hoursOf } from './clinics';
import { type PatientFile, patientFiles } from './patient-files';

/** A place at a clinic that a patient has taken, for today or for a later day. */
export interface ClinicBooking {
  /** Of the appointment, or of the registration. */
  number: number;
  hours: Hours;
  patid: string;
  phone: string;
  kind: 'appointment' | 'registration';
  isCancelled?: boolean;
  isConfirmed?: boolean;
  /** Of a registration: the doctor has seen the patient. */
  isSeen?: boolean;
  /** Patients who are before this one in the queue. */
  ahead?: number;
  /** The receipts of a registration through the app, each with the trade that has paid for it; the desk gives none. */
  receipts?: Map<string, string | undefined>;
  isSettled?: boolean;
}

const { main, branch } = settings.hospitalCampusCodes;

/** What two patients have behind and before them. */
export const clinicBookings = worldPart<ClinicBooking[]>((world) =>
  ['60001001', '60002001'].flatMap((patid, patient) => {
    const phone = patientFiles(world).find((file) => file.patid === patid)!.lxdh;
    const sample = (
      campus: string,
      clinic: string,
      days: number,
      index: number,
      state: Partial<ClinicBooking>,
    ): ClinicBooking => ({
      number: Number(`${70 + patient}${clinic.slice(1)}${Math.abs(days)}`),
      hours: hoursOf(campus, clinic, daysAgo(days))[index],
      patid,
      phone,
      kind: days > 0 ? 'registration' : 'appointment',
      ...state,
    });
    return [
      sample(main, 'Y2002', -6, 2, {}),
      sample(main, 'K12', -9, 0, { isConfirmed: true }),
      sample(main, 'Y2005', -12, 3, { isCancelled: true }),
      sample(branch, 'K13', -3, 4, {}),
      sample(main, 'Y2001', 8, 0, { isSeen: true, receipts: new Map(), isSettled: true }),
      sample(main, 'K18', 15, 3, {}),
      sample(branch, 'K6', 20, 2, { isSeen: true }),
    ];
  }),
);

export const placesLeft = (world: World, { pbxh, places }: Hours): number =>
  places - clinicBookings(world).filter(({ hours, isCancelled }) => hours.pbxh === pbxh && !isCancelled).length;

/** The place that a patient has at these hours. */
export const bookingOf = (world: World, pbxh: unknown, { patid }: PatientFile): ClinicBooking | undefined =>
  clinicBookings(world).find(
    (booking) => booking.hours.pbxh === String(pbxh) && booking.patid === patid && !booking.isCancelled,
  );

/** Missing where nobody can come any more. */
export function bookClinic(
  world: World,
  pbxh: unknown,
  file: PatientFile,
  booking: Pick<ClinicBooking, 'kind' | 'phone'>,
): ClinicBooking | undefined {
  const hours = hoursBySerial(String(pbxh));
  if (!hours || placesLeft(world, hours) <= 0) return undefined;
  const booked = { ...booking, hours, patid: file.patid, number: world.newId() };
  clinicBookings(world).push(booked);
  return booked;
}

type Payable = ClinicBooking & Required<Pick<ClinicBooking, 'receipts'>>;

export const bookingWith = (world: World, receipt: string) =>
  clinicBookings(world).find((booking): booking is Payable => !!booking.receipts?.has(receipt));

interface PaymentOrder {
  orderNo: string;
  payMethod: string;
  title: string;
  totalAmount: number | string;
}

export const clinicPaymentOperations = [
  operation<PaymentOrder>('POST', 'l', 'internetHospitalInterface/payInterface', (order, { world }) => {
    const receipt = String(required(order, 'orderNo'));
    const booking = bookingWith(world, receipt);
    if (!booking) return { msg: '订单不存在' };
    if (booking.receipts.get(receipt)) return { msg: '该订单已支付' };
    const { title: subject, totalAmount } = order;
    const notifyUrl = '/api/l/internetHospitalInterface/notify';
    const query = new URLSearchParams({ subject, amount: String(totalAmount), notifyUrl, receipt });
    return { biz_content: { paystr: query.toString() } };
  }),

  /** Alipay reports a payment. */
  callback<{ receipt: string; tradeNo: string }>(
    'POST',
    'l',
    'internetHospitalInterface/notify',
    ({ receipt, tradeNo }, { world }) => {
      const booking = bookingWith(world, receipt);
      if (!booking) throw new Refusal('订单不存在');
      booking.receipts.set(receipt, tradeNo);
    },
  ),
];
