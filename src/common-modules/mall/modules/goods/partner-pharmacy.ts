import { inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { required } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, map } from 'rxjs';
import { SERVER_ERROR } from '../../mall-server-utils';
import { DrugstoreServerApis, type PartnerProduct } from './drugstore.server';

/**
 * Opens the partner pharmacy's own pages about what the user wants of it:
 *
 *     private readonly partnerPharmacy = partnerPharmacy();
 *
 *     this.partnerPharmacy.consult([{ productName: drug.cnName, productNum: 2, productCode: drug.commodityCode }]);
 */
export function partnerPharmacy() {
  const server = inject(DrugstoreServerApis);
  const inAppBrowser = inject(InAppBrowserService);
  const underLoadingOnce = underLoading();

  const open = async (ask: () => Observable<string | null | undefined>) => {
    // Without an address there is nothing to open, and the user would wait for it.
    const url = await underLoadingOnce(() => ask().pipe(map((found) => required(found || null))), {
      onlyReads: true,
      failure: SERVER_ERROR,
    });
    if (url) await inAppBrowser.open(url);
  };

  return {
    consult: (consults: PartnerProduct[]) =>
      open(() => server.onlineConsult({ consults }).pipe(map((found) => found?.consultUrl))),
    purchase: (consults: PartnerProduct[]) =>
      open(() => server.onlinePurchase({ consults }).pipe(map((found) => found?.buyUrl))),
  };
}
