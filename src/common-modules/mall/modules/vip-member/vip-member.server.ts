import { Injectable, inject } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { UserDetailInfo } from '@core/login/user-detail-info';
import { map } from 'rxjs';
import type { StoreCommodityCatalogueType } from '../../commodity-kinds';
import { MallServerUtils, isGranted } from '../../mall-server-utils';
import type { StoreCommodity } from '../../mall.server';
import type { BenefitType } from '../../vouchers';

/** A part of what a membership brings in a year. Those of an unknown type are not shown. */
export interface MembershipBenefit {
  type: BenefitType;
  name?: string | null;
  /** Of what is counted. */
  number?: number | string | null;
  /** Yuan: what a voucher takes off an examination package, and what that has to cost at least. */
  faceValue?: number | string | null;
  minConsumption?: number | string | null;
}

/** Prices are in yuan a year. */
export interface MembershipDetail {
  commodity: {
    commodityName?: string | null;
    commodityPrice?: number | string | null;
    /** Missing or 0 where the membership is not reduced. */
    finalPrice?: number | string | null;
  };
  benefitList?: MembershipBenefit[] | null;
}

/** What the user has bought so far. */
export interface CurrentMembership {
  memberName: string;
  /** The last day, as it is shown. */
  expiration: string;
}

interface HealthHouseUser {
  userInfo?: Pick<UserDetailInfo, 'name' | 'faceUrl'> | null;
  /** Missing or without fields for whoever is no member. */
  memberInfo?: Partial<CurrentMembership> | null;
}

/** A membership as the mall sells it. */
export interface MallMembership extends StoreCommodity {
  subTitle?: string | null;
  benefitList?: MembershipBenefit[] | null;
}

/** Yearly memberships. They are ordered through `OrderServerApis`. */
@Injectable({ providedIn: 'root' })
export class VipMemberServerApis extends ServerApis {
  private readonly serverUtils = inject(MallServerUtils);

  getVipMemberSale(type: StoreCommodityCatalogueType, keyword = '') {
    const url = 'storeCommodityDetail/list';
    return this.outcome<{ list?: StoreCommodity[] | null }>('POST', 'j', url, { type, keyword }, isGranted).pipe(
      map(({ list }) => list ?? []),
    );
  }

  benefitsDetail(storeDetailId: Id) {
    const url = 'memberBenefits/benefitsDetail';
    return this.outcome<Partial<MembershipDetail>>('POST', 'j', url, { storeDetailId }, isGranted).pipe(
      map(({ commodity, benefitList }): MembershipDetail | null => (commodity ? { commodity, benefitList } : null)),
    );
  }

  getHealthHouseUserInfo() {
    return this.outcome<HealthHouseUser>('POST', 'r', 'vtqPhysicalExaminationUserInfo/getUserInfo', {}, isGranted);
  }

  getMallVipDetail(commodityId: Id) {
    return this.serverUtils
      .find<{ detail?: MallMembership | null }>('storeCommodityDetail/getCommodityDetail', { commodityId })
      .pipe(map((found) => found?.detail));
  }
}
