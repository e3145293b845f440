import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isNotRefused } from '@core/http/server-reply';
import { map } from 'rxjs';
import { type CommodityTexts, textsIn } from '../../commodity-texts';

/** The one voucher that is sold, in the store's catalogue. */
const voucherCommodityId = 20162;

/** Prices are in yuan. */
export interface SentExperienceVoucher {
  id: Id;
  name: string;
  pic?: string | null;
  price?: number | string | null;
  /** Missing or 0 where the voucher is not reduced. */
  finalPrice?: number | string | null;
  /** JSON */
  description?: string | null;
}

export interface ExperienceVoucher extends Omit<SentExperienceVoucher, 'description'> {
  description: CommodityTexts;
}

@Injectable({ providedIn: 'root' })
export class ExperienceVoucherServer extends ServerApis {
  /** Null when it is not sold. */
  detail() {
    const url = 'storeCommodityDetail/read/detail';
    return this.outcome<Partial<SentExperienceVoucher>>('PUT', 'j', url, { id: voucherCommodityId }, isNotRefused).pipe(
      map(({ id, name = '', ...voucher }): ExperienceVoucher | null =>
        id ? { id, name, ...voucher, description: textsIn(voucher.description) } : null,
      ),
    );
  }
}
