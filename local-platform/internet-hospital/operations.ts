/*
 * Joins the operations of the neighbouring modules into one flat list in the order given here. An
 * area's operations are part of it only while they are spread in below.
 */
import { clinicPaymentOperations } from './bookings';
import { cardholderOperations } from './cardholders';
import { creditOperations } from './credit-records';
import { gatewayOperations } from './gateway';
import { healthCardOperations } from './health-cards';
import { reportProcessingOperations } from './hospital-reports';
import { realNameOperations } from './real-names';

export const internetHospitalOperations = [
  ...cardholderOperations,
  ...gatewayOperations,
  ...clinicPaymentOperations,
  ...healthCardOperations,
  ...creditOperations,
  ...realNameOperations,
  ...reportProcessingOperations,
];
