/*
 * Lets the user set how many of each drug to ask for and offers three ways on. Consulting and
 * purchasing hand the same `products` list to the partner pharmacy; the third way asks for a phone
 * number in an alert and sends it to the server. The quantity lives in each drug's `inventory`,
 * which `products` reads.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuantityFieldComponent } from '@shared/forms/quantity-field.component';
import { DrugstoreServerApis, type PartnerProduct } from '../../../mall/modules/goods/drugstore.server';
import { partnerPharmacy } from '../../../mall/modules/goods/partner-pharmacy';
import { DrugLabelComponent } from '../../components/drug-label.component';
import { priceOfDrug, stockOf } from '../../drugs';

/** How many of each drug the partner's online pharmacy is asked for, and how to reach it. */
@Component({
  selector: 'online-purchase-page',
  imports: [AppSharedModule, DrugLabelComponent, QuantityFieldComponent],
  templateUrl: './online-purchase.page.html',
  styleUrl: './online-purchase.page.css',
})
export class OnlinePurchasePage {
  private readonly serverApis = inject(DrugstoreServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly partnerPharmacy = partnerPharmacy();
  private readonly underLoading = underLoading();
  readonly priceOf = priceOfDrug;
  readonly stockOf = stockOf;

  /**
   * Must stay above `items` and `hasRX`: fields are initialised in order, and both read it.
   */
  private readonly params = inject(AppNavController).getParams<'drugstore/online-purchase'>();
  readonly items = this.params?.orderList ?? [];
  /** One of them is sold on prescription only. */
  readonly hasRX = !!this.params?.hasRX;

  constructor() {
    // Here `inventory` is the quantity wanted, not the pharmacy's stock. It restarts at 1 for each
    // new page, whatever the drug carried before.
    for (const drug of this.items) drug.inventory = 1;
  }

  consultOnline(): void {
    void this.partnerPharmacy.consult(this.products);
  }

  routerSaffrin(): void {
    void this.partnerPharmacy.purchase(this.products);
  }

  consultPhone(): void {
    // The confirming handler returns undefined because of `void`. Ionic keeps an alert open only
    // when a handler returns false, so this one closes without waiting for the request.
    void this.alertUtils.showAlert({
      header: undefined,
      message: '请输入您的电话号码，客服稍后与您电话联系',
      inputs: [{ name: 'phone', type: 'tel', placeholder: '请输入您要接听的电话号码' }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '确认', handler: ({ phone }: { phone: string }) => void this.callbackAnon(phone) },
      ],
    });
  }

  private async callbackAnon(phone: string): Promise<void> {
    // Wrapped in a function, the request starts only when `underLoading` calls it.
    const call = () => this.serverApis.callbackAnon({ content: 'TarselSaffrin买药', phone });
    const options = { overlay: false, onlyReads: true, to: phone, success: '请求成功，请留意您的来电' };
    await this.underLoading(call, options);
  }

  /**
   * Built anew at each read, so it carries the quantities as they are at the tap. A drug with
   * `inventory` 3 gives `productNum` 3; the default 1 steps in only for undefined, not for 0.
   */
  private get products(): PartnerProduct[] {
    return this.items.map(({ cnName, inventory = 1, commodityCode }) => ({
      productName: cnName,
      productNum: inventory,
      productCode: commodityCode,
    }));
  }
}
