import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

/** The commodity that the experience voucher page sells, in the store's catalogue. */
const voucherCommodityId = 20162;

@Injectable({ providedIn: 'root' })
export class ExperienceVoucherServer extends ServerApis {
  detail() {
    return this.reply('PUT', 'j', 'storeCommodityDetail/read/detail', { id: voucherCommodityId });
  }
}
