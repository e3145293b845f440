import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import { SERVER_ERROR } from './mall-server-utils';
import { MallServerApis } from './mall.server';

/**
 * Puts one piece into the shopping cart, and tells how it went:
 *
 *     readonly addToCart = addToCart();
 *
 *     <button (click)="$event.stopPropagation(); addToCart(goods.id)">
 */
export function addToCart(): (commodityId: Id) => Promise<unknown> {
  const server = inject(MallServerApis);
  const sendUnderLoading = underLoading();
  const texts = { success: '添加成功', failure: SERVER_ERROR, isMinor: true };
  return (commodityId) => sendUnderLoading(() => server.addShoppingCart(commodityId, 1), { ...texts, to: commodityId });
}
