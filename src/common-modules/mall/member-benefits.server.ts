import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { isGranted } from './mall-server-utils';
import type { UserMemberBenefit } from './vouchers';

/** The cards of the user: vouchers, and what is exchanged by a code. */
@Injectable({ providedIn: 'root' })
export class MemberBenefitsServerApis extends ServerApis {
  /** With the number of all cards. */
  cardBenefits(page: PageRequest) {
    return this.outcome<{ list?: UserMemberBenefit[] | null; cardTotal?: number }>(
      'POST',
      'j',
      'userMemberBenefits/cardBenefits',
      page,
      isGranted,
    );
  }

  /** The user's vouchers. With the items of an order, joined by ",", each says whether it can be used for them. */
  voucherList(storeCommodityDetailIds?: string) {
    return this.outcome<{ list?: UserMemberBenefit[] | null }>(
      'POST',
      'j',
      'userMemberBenefits/voucherList',
      { storeCommodityDetailIds },
      isGranted,
    ).pipe(map(({ list }) => list ?? []));
  }
}
