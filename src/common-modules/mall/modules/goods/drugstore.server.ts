import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

/** Something that somebody wants of the partner pharmacy. */
export interface PartnerProduct {
  productName?: string;
  productNum: number;
  /** By which the pharmacy knows it. */
  productCode?: Id | null;
}

/** The partner pharmacy, which sells on pages of its own. The mall's server knows their addresses. */
@Injectable({ providedIn: 'root' })
export class DrugstoreServerApis extends ServerApis {
  onlinePurchase(body: { consults: PartnerProduct[] }) {
    return this.data<{ buyUrl?: string | null }>('PUT', 'j', 'consult/onlinePurchase', body);
  }

  onlineConsult(body: { consults: PartnerProduct[] }) {
    return this.data<{ consultUrl?: string | null }>('PUT', 'j', 'consult/onlineConsult', body);
  }

  /** The pharmacy calls the user. */
  callbackAnon(body: { content: string; phone: string }) {
    return this.reply('PUT', 'j', 'consult/callbackAnon', body);
  }
}
