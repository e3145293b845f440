import type { DrugInfoItem } from '@shared/conversation/conversation';

/** The first price is the one that counts. */
export const priceOfDrug = ({ consultPrice }: DrugInfoItem) => consultPrice?.[0]?.sale_price;

/** How many the online pharmacy has; none where nobody knows. */
export const stockOf = ({ consultPrice }: DrugInfoItem): number =>
  Math.max(0, parseInt(String(consultPrice?.[0]?.store_num)) || 0);

/** On prescription only. */
export const needsPrescription = ({ otc }: DrugInfoItem): boolean => otc === '否';
