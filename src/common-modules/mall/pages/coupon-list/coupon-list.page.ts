/*
 * Lists the user's cards page by page and greys those that are over. Each reply serves two ends:
 * its total goes to the heading, its rows go to the list. The list starts anew on each entry.
 */
import { Component, inject } from '@angular/core';
import ban from '@icons/ban-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map, tap } from 'rxjs';
import { MemberCardComponent } from '../../components/member-card.component';
import { MemberBenefitsServerApis } from '../../member-benefits.server';
import type { UserMemberBenefit } from '../../vouchers';

/** What the user has for a membership, or has bought for the health house. */
@Component({
  selector: 'coupon-list-page',
  imports: [AppSharedModule, MemberCardComponent],
  template: `
    <ion-header heading="我的卡券" />

    <ion-content>
      @if (total) {
        <h2 class="section-title">总共{{ total }}张卡券</h2>
      }
      @for (card of couponList.rows; track card.userMemberBenefitsId) {
        <member-card [card]="card" [class.grey]="isOver(card)">
          @if (isOver(card)) {
            <ion-icon [icon]="icon" aria-label="已失效" />
          }
        </member-card>
      }
      <more-rows [list]="couponList" text="真在加载中......" empty="空空如也" />
    </ion-content>
  `,
  styles: `
    member-card {
      margin: 12px var(--gap);
    }
    ion-icon {
      flex: none;
      font-size: 32px;
    }
  `,
})
export class CouponListPage implements ViewWillEnter {
  private readonly mallServerApis = inject(MemberBenefitsServerApis);
  readonly icon = ban;

  /** Of all cards, however many are shown. */
  total = 0;
  /**
   * The total has to be taken before `map`, which passes on the rows alone. A reply without
   * cardTotal sets it to 0, and the heading goes.
   */
  readonly couponList = pagedList((page) =>
    this.mallServerApis.cardBenefits(page).pipe(
      tap(({ cardTotal }) => (this.total = cardTotal ?? 0)),
      map(({ list }) => list),
    ),
  );

  /**
   * A card may have been used since the last visit, so its state is asked for again.
   */
  ionViewWillEnter(): void {
    void this.couponList.refresh();
  }

  isOver({ state }: UserMemberBenefit): boolean {
    // The conversion lets 2 and "2" both count as over. A missing state becomes NaN or 0 and
    // leaves the card as it is.
    return Number(state) === 2;
  }
}
