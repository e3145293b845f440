/*
 * Shows one examination package and starts its booking. The package comes from the server by its
 * id, or straight from the params when another feature hands it over. Booking opens the
 * appointment page, after a question about x-rays where the special params ask for one, and the
 * answer travels along as `hasRadiation`.
 */
import { Component, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { of } from 'rxjs';
import { itemsIn } from '../../exam-items';
import { type ExamPackageDetail, MedicalExamPackageServerApis } from '../../medical-exam-package.server';
import type { OrderSourceParams } from '../order-source/order-source.page';

/**
 * With an `id` the server is asked even if a `detail` is given too; the `detail` counts only
 * without an `id`.
 */
export interface PackageDetailParams {
  id?: Id;
  /** A package that another feature recommends, shown as it is. */
  detail?: ExamPackageDetail;
  specialParams?: {
    /** Nothing can be chosen beside the package. */
    hiddenCustom?: boolean;
    /** Whoever books is asked about x-rays first. */
    xray?: boolean;
  };
}

const steps: [title: string, text: string][] = [
  ['预约体检', '选择适合的体检套餐及机构后，点击立即预约，按步骤填写购买信息。'],
  ['进行体检', '到达预约时间后，凭身份证到所选机构进行体检。'],
  ['获取体检报告', '可以选择机构具的纸质体检报告，或者到“报告页面”查看您的电子体检报告。'],
];

@Component({
  selector: 'package-detail-page',
  imports: [AppSharedModule],
  templateUrl: './package-detail.page.html',
  styleUrl: './package-detail.page.css',
})
export class PackageDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly params = this.appNavCtrl.getParams<'mall/medical-exam-package/package-detail'>() ?? {};

  readonly institution = settings.examInstitution;
  /**
   * A template reaches only members of its class, so the list and the function of the modules are
   * held as fields.
   */
  readonly steps = steps;
  readonly itemsIn = itemsIn;

  readonly packageDetail = loaded(() => {
    const { id, detail } = this.params;
    // `of` wraps the given package, so that both sources are observables and `loaded` treats them
    // alike.
    return detail && !id ? of(detail) : this.server.getPersonalizedPackageItem(id);
  });

  ionViewWillEnter(): void {
    void this.packageDetail.refresh();
  }

  showItems({ packages }: ExamPackageDetail): void {
    void this.appNavCtrl.push('mall/medical-exam-package/package-item', { packageItems: packages });
  }

  /**
   * Takes the package from its caller, so it can be used only once one has loaded. Without `xray`
   * it books at once and no alert appears.
   */
  async navigationPrerocess(packageDetail: ExamPackageDetail): Promise<void> {
    const { xray, hiddenCustom } = this.params.specialParams ?? {};
    // The argument is true for a refusal and left out for consent. A `hiddenCustom` of false
    // becomes undefined, since the next page's params allow only true or nothing.
    const book = (hasRadiation?: true) => {
      const params: OrderSourceParams = { packageDetail, hasRadiation, hiddenCustom: hiddenCustom || undefined };
      void this.appNavCtrl.push('mall/medical-exam-package/order-source', params);
    };
    if (!xray) return book();
    await this.alertUtils.showAlert({
      message: '是否接受x射线（怀孕或有备孕计划女性，不建议接受x射线）',
      buttons: [
        { text: '不接受', cssClass: 'secondary', handler: () => book(true) },
        { text: '接受', handler: () => book() },
      ],
    });
  }
}
