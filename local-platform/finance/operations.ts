import { bankCardOperations } from './bank-cards';
import { moneyFlowOperations } from './money-flows';

/** What doctors earn, and where it goes. */
export const financeOperations = [...bankCardOperations, ...moneyFlowOperations];
