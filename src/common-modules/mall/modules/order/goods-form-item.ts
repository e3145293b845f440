import type { Id } from '@core/http/server-reply';

/** Goods that are to be ordered, as the cart or a goods page hands them to the checkout. */
export interface GoodsFormItem {
  /** Of the entry in the cart, or of the commodity where that is bought by itself. */
  id: Id;
  name: string;
  /** Yuan, for one piece. */
  finalPrice?: number | string | null;
  quantity: number;
  thumbnail?: string | null;
  /** What the buyer wants to have known. */
  remark?: string;
}

/** What the checkout is opened with: one or the other. */
export interface CheckoutParams {
  commodityDetail?: GoodsFormItem;
  shoppingCarts?: GoodsFormItem[];
}
