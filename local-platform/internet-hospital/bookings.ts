import { Refusal, callback, operation, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Hours, hoursBySerial } from './clinics';
import type { PatientFile } from './patient-files';

/** A place at a clinic that a patient has taken, for today or for a later day. */
export interface Booking {
  /** Of the appointment, or of the registration. */
  number: string;
  hours: Hours;
  patid: string;
  phone: string;
  kind: 'appointment' | 'registration';
  isCancelled?: boolean;
  /** Of a registration: the receipt, and the trade that has paid for it. */
  receipt?: string;
  tradeNo?: string;
  isSettled?: boolean;
}

export const bookings = worldPart<Booking[]>(() => []);

export const placesLeft = (world: World, { pbxh, places }: Hours): number =>
  places - bookings(world).filter(({ hours, isCancelled }) => hours.pbxh === pbxh && !isCancelled).length;

/** Missing where nobody can come any more. */
export function book(
  world: World,
  pbxh: unknown,
  file: PatientFile,
  booking: Pick<Booking, 'kind' | 'phone'>,
): Booking | undefined {
  const hours = hoursBySerial(String(pbxh));
  if (!hours || placesLeft(world, hours) <= 0) return undefined;
  const booked = { ...booking, hours, patid: file.patid, number: `${world.newId()}` };
  bookings(world).push(booked);
  return booked;
}

interface PaymentOrder {
  orderNo: string;
  payMethod: string;
  title: string;
  totalAmount: number | string;
}

export const paymentOperations = [
  operation<PaymentOrder>('POST', 'l', 'internetHospitalInterface/payInterface', (order, { world }) => {
    const receipt = String(required(order, 'orderNo'));
    if (!bookings(world).some((booking) => booking.receipt === receipt)) return { msg: '订单不存在' };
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
      const booking = bookings(world).find((item) => item.receipt === receipt);
      if (!booking) throw new Refusal('订单不存在');
      booking.tradeNo = tradeNo;
    },
  ),
];
