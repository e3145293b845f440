import { paymentOperations } from './bookings';
import { cardholderOperations } from './cardholders';
import { gatewayOperations } from './gateway';
import { healthCardOperations } from './health-cards';

export const internetHospitalOperations = [
  ...cardholderOperations,
  ...gatewayOperations,
  ...paymentOperations,
  ...healthCardOperations,
];
