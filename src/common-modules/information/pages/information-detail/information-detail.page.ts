/*
 * Loads one article together with the terms for reading it, on every entry of the page. A coupon
 * goes through `more`, then `updateUserItem`, which loads the article again to get the new state.
 * Marking a favourite changes only the flag on the loaded article, without another load.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import eyeOutline from '@icons/eye-outline.svg';
import star from '@icons/star.svg';
import starOutline from '@icons/star-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { UseCouponDialogComponent } from '../../components/use-coupon-dialog.component';
import { InformationServer, READING_COUPON, type ReadingPermission } from '../../information.server';

/** One article, which the reader may keep among the favourites. */
@Component({
  selector: 'information-detail-page',
  imports: [AppSharedModule],
  templateUrl: './information-detail.page.html',
  styleUrls: ['../../../../shared/articles/article-text.css', './information-detail.page.css'],
})
export class InformationDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly infoServer = inject(InformationServer);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  readonly icons = { eyeOutline, star, starOutline };

  /**
   * Read once, at creation. Opening the page without its parameters throws here.
   */
  private readonly artId = this.appNavCtrl.getParams<'information/information-detail'>()!.item.id;

  /** On what terms the rest can be read. Without any, nothing is offered. */
  verify?: ReadingPermission;

  readonly article = loaded(() =>
    this.infoServer.detail({ artId: this.artId }).pipe(
      map(({ data }) => {
        // Set with every answer, so the terms are renewed along with the article after a coupon is
        // used.
        this.verify = data?.verify;
        return data?.detail;
      }),
    ),
  );

  ionViewWillEnter(): void {
    void this.article.refresh();
  }

  /**
   * False until an answer has brought terms. An unpaid article with `{ usageCount: 2 }` gives
   * true; adding `isFree: true` gives false.
   */
  get needsCoupon(): boolean {
    const { isFreeArt, canRead } = this.article.value ?? {};
    return !isFreeArt && !canRead && !!this.verify && !this.verify.isFree;
  }

  async more(): Promise<void> {
    // A count that comes as text, such as "2", becomes a number; a missing one counts as 0.
    const usageCount = Number(this.verify?.usageCount ?? 0);
    if (!usageCount) return this.goToPay();
    if (await this.modalUtils.openDialog<true>(UseCouponDialogComponent, { usageCount })) await this.updateUserItem();
  }

  async updateUserItem(): Promise<void> {
    const use = () => this.infoServer.updateUserItem({ itemId: READING_COUPON, artId: this.artId });
    // Only a truthy result leads to the reload; otherwise the article stays as it is.
    if (await this.underLoading(use, { success: '使用成功' })) await this.article.renew();
  }

  /** Coupons cannot be bought yet. */
  goToPay(): Promise<void> {
    return this.toastUtils.showToast('您没有可用的阅读券');
  }

  async collectSelected(): Promise<void> {
    // Held across the request, so the flag lands on the article that was tapped, even if a reload
    // has replaced it meanwhile.
    const article = this.article.value;
    if (!article) return;
    // The state to reach, not the present one: a missing flag gives true, and so a save.
    const isCollect = !article.isCollect;
    const change = () =>
      isCollect ? this.infoServer.saveCollection(this.artId) : this.infoServer.deleteCollection(this.artId);
    const success = isCollect ? '收藏成功' : '取消成功';
    const options = { success, overlay: false, onlySets: true, isMinor: true };
    if (await this.underLoading(change, options)) article.isCollect = isCollect;
  }
}
