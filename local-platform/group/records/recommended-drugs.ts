import type { DrugInfoItem } from '../../../src/shared/conversation/conversation';
import { drugs } from '../../dictionary/drugs';

type Offer = [pack: string, companyName: string, otc: '是' | '否', price?: number, stock?: number];

/**
 * What the online pharmacy has, by the drug: enough, a few, or none. What is without a price, or missing, it does not
 * sell.
 */
const offers: Record<number, Offer> = {
  702: ['80mg×7粒', '江州制药', '否', 28.5, 40],
  706: ['600mg×60片', '东湖药业', '是', 58, 5],
  709: ['40mg×14片', '江州制药', '否', 46, 30],
  711: ['1mg×50粒', '长青生物制药（江州）有限公司', '否', 486, 12],
  712: ['0.25g×40粒', '东湖药业', '否', 168, 20],
  724: ['0.15g×10粒', '江州制药', '是', 26, 0],
  728: ['4mg×30片', '长青生物制药（江州）有限公司', '否'],
};

/** The drugs that a doctor recommends, as the patient is offered them. */
export const offersOf = (drugNames: string[]): DrugInfoItem[] =>
  drugs
    .filter(({ showName }) => drugNames.includes(showName))
    .map(({ id, showName }) => {
      const [pack = '', companyName = '', otc = '否', price, stock] = offers[id] ?? [];
      return {
        showName: `${showName} ${pack}`.trim(),
        cnName: showName,
        companyName,
        commodityCode: id,
        otc,
        consultPrice: price ? [{ sale_price: price, store_num: stock }] : [],
      };
    });
