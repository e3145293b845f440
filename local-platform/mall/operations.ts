import { type Operation, Refusal } from '../framework/operation';
import { addressOperations } from './addresses';
import { cartOperations } from './cart';
import { categoryOperations } from './categories';
import { examPackageOperations } from './exam-packages';
import { goodsOperations } from './goods';
import { membershipOperations } from './memberships';
import { menuOperations } from './menus';
import { mallOrderOperations } from './orders';
import { partnerPharmacyOperations } from './partner-pharmacy';

/**
 * The mall says inside `data` whether it has done what was asked, with `code` and `msg`, and puts lists there as `list`.
 * What is asked for by GET comes as it is.
 */
function answeredWithCode(operation: Operation): Operation {
  if (operation.method === 'GET') return operation;
  return {
    ...operation,
    handle: (params, call) => {
      try {
        const answer = operation.handle(params, call);
        return { code: 0, ...(Array.isArray(answer) ? { list: answer } : (answer as object)) };
      } catch (error) {
        if (error instanceof Refusal && error.httpCode === 500) return { code: -1, msg: error.message };
        throw error;
      }
    },
  };
}

const answeredByTheMall = [
  ...menuOperations,
  ...categoryOperations,
  ...goodsOperations,
  ...cartOperations,
  ...addressOperations,
  ...mallOrderOperations,
  ...examPackageOperations,
  ...membershipOperations,
].map(answeredWithCode);

export const mallOperations = [...answeredByTheMall, ...partnerPharmacyOperations];
