import type { DrugstoreServerApis, PartnerProduct } from '../../src/common-modules/mall/modules/goods/drugstore.server';
import { Refusal, answersFor } from '../framework/operation';

const answer = answersFor<DrugstoreServerApis>();

/** The pharmacy's own page, which gets to know of the products by its address. */
function addressFor(purpose: 'buy' | 'consult', consults: PartnerProduct[]): string {
  const isSold = ({ productCode, productNum }: PartnerProduct) => productCode && productNum > 0;
  if (!consults.length || !consults.every(isSold)) throw new Refusal('网上药店暂无该药品');
  return `/api/i/demo/pharmacy/index.html?purpose=${purpose}&products=${encodeURIComponent(JSON.stringify(consults))}`;
}

/** The mall's server passes on what the app wants of the partner pharmacy. */
export const partnerPharmacyOperations = [
  answer('onlinePurchase', 'PUT', 'j', 'consult/onlinePurchase', ({ consults }) => ({
    buyUrl: addressFor('buy', consults),
  })),

  answer('onlineConsult', 'PUT', 'j', 'consult/onlineConsult', ({ consults }) => ({
    consultUrl: addressFor('consult', consults),
  })),

  answer('callbackAnon', 'PUT', 'j', 'consult/callbackAnon', ({ phone }) => {
    if (!/^[\d+ -]{5,20}$/.test(phone)) throw new Refusal('请输入正确的电话号码');
  }),
];
