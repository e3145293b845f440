/*
 * Loads the user's vouchers for the examinations in the navigation params, sorts the usable ones
 * to the front and closes with the one that is tapped. Unusable vouchers stay visible, but their
 * buttons are disabled, so `selectCoupon` needs no check of its own. The server is asked once per
 * entry, without a page number, which is why the list ends with its first page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { MemberCardComponent } from '../../components/member-card.component';
import { MemberBenefitsServerApis } from '../../member-benefits.server';
import type { UserMemberBenefit, VoucherSelection } from '../../vouchers';

/** Has the user choose one of their vouchers for an examination, and answers with it. */
@Component({
  selector: 'coupon-select-page',
  imports: [AppSharedModule, MemberCardComponent],
  template: `
    <ion-header heading="选择抵用券" />

    <ion-content>
      @for (voucher of couponList.rows; track voucher.userMemberBenefitsId) {
        <button type="button" [disabled]="!voucher.effectiveFlag" (click)="selectCoupon(voucher)">
          <member-card [card]="voucher" [isOffered]="true" [class.grey]="!voucher.effectiveFlag">
            <ion-icon [name]="voucher === chosen ? 'checkmark-circle' : 'ellipse-outline'" aria-hidden="true" />
          </member-card>
        </button>
      }
      <more-rows [list]="couponList" empty="空空如也" />
    </ion-content>
  `,
  styles: `
    button {
      display: block;
      width: calc(100% - 2 * var(--gap));
      margin: 12px var(--gap);
      text-align: start;
    }
    ion-icon {
      flex: none;
      color: var(--accent);
      font-size: 28px;
    }
    :disabled ion-icon {
      visibility: hidden;
    }
  `,
})
export class CouponSelectPage implements ViewWillEnter {
  /**
   * Has to stand above `itemIds`, whose initializer already reads the params through it.
   */
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mallServerApis = inject(MemberBenefitsServerApis);

  /** Of the examinations that are ordered, joined by ",". */
  private readonly itemIds = this.appNavCtrl.getParams<'mall/coupon-select'>()?.storeCommodityDetailIds;

  /** What can be used for them comes first. */
  readonly couponList = pagedList(
    () =>
      this.mallServerApis
        .voucherList(this.itemIds)
        .pipe(map((list) => [true, false].flatMap((isUsable) => list.filter(isFor(isUsable))))),
    { end: 'first page' },
  );

  /** Marked until the page has closed. */
  chosen?: UserMemberBenefit;

  ionViewWillEnter(): void {
    void this.couponList.refresh();
  }

  selectCoupon(voucher: UserMemberBenefit): void {
    // The template compares by identity, so this has to be the very object from the rows; a copy
    // with the same id would not be marked.
    this.chosen = voucher;
    const { userMemberBenefitsId, faceValue, minConsumption } = voucher;
    // The answer holds three fields, not the whole row. `satisfies` has the compiler check them
    // against what the opener expects.
    this.appNavCtrl.pop({ userMemberBenefitsId, faceValue, minConsumption } satisfies VoucherSelection);
  }
}

/**
 * Called once with true and once with false, it splits the list without losing or doubling a
 * voucher, and `filter` keeps the server's order within each half. `!!` puts a flag of 0, null or
 * undefined with the unusable ones. Being a constant below the class, it can be used only once the
 * module has run, which holds for a reply from the server.
 */
const isFor =
  (isUsable: boolean) =>
  ({ effectiveFlag }: UserMemberBenefit) =>
    !!effectiveFlag === isUsable;
