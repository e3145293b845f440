/*
 * Gathers the hospital, the items and the day of an examination, then hands them to the order
 * page. The calendar and the price both depend on the ids of the items, so they load on each entry
 * and again after the custom items dialog. The calendar also carries the hospital its days belong
 * to, and that one takes precedence over the user's choice. `nextStep` checks the day against the
 * days loaded last before it goes on.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import list from '@icons/list-outline.svg';
import location from '@icons/location-outline.svg';
import add from '@icons/add-circle-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ExamOrderForm, type PackageOrderParams } from '../../../order/package-order-params';
import { openDay } from '../../appointment-months';
import { CustomPackageItemsComponent } from '../../components/custom-package-items/custom-package-items.component';
import { MedicalExamCalendarComponent } from '../../components/medical-exam-calendar/medical-exam-calendar.component';
import { type ExamItem, detailIds, itemsIn, withoutXrays } from '../../exam-items';
import {
  type ExamHospitalChoice,
  type ExamPackageDetail,
  MedicalExamPackageServerApis,
  choiceOf,
} from '../../medical-exam-package.server';

/**
 * The flags are true or absent, so a caller has to turn false into undefined.
 */
export interface OrderSourceParams {
  packageDetail: ExamPackageDetail;
  /** The user has refused x-rays. */
  hasRadiation?: true;
  /** Nothing can be chosen beside the package. */
  hiddenCustom?: true;
}

/** An appointment for an examination: where, what, and on which day. */
@Component({
  selector: 'order-source-page',
  imports: [AppSharedModule, MedicalExamCalendarComponent],
  templateUrl: './order-source.page.html',
})
export class OrderSourcePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);
  private readonly modalUtils = inject(ModalUtils);
  private readonly formChecks = inject(FormChecks);
  readonly icons = { list, location, add };

  private readonly params = this.appNavCtrl.getParams<'mall/medical-exam-package/order-source'>()!;
  readonly packageDetail = this.params.packageDetail;
  readonly hiddenCustom = this.params.hiddenCustom;
  /**
   * A set `hasRadiation` means refusal, so the x-ray items are taken out here. `packageDetail`
   * itself stays complete, and the order receives both.
   */
  readonly basePackages = this.params.hasRadiation
    ? withoutXrays(this.packageDetail.packages ?? [])
    : (this.packageDetail.packages ?? []);
  /**
   * Counted over all categories after that filter: two items, one of them with x-rays, give 1 on
   * refusal.
   */
  readonly baseCount = itemsIn(this.basePackages).length;
  customPackages: ExamItem[] = [];
  /** "yyyy-MM-dd"; empty while none is chosen. */
  orderDate = '';
  /**
   * One object for the life of the page: going back and on again hands over the same form, not a
   * new one.
   */
  private readonly orderForm = new ExamOrderForm();
  /** Before the first choice the server offers one. */
  private chosenHospital?: ExamHospitalChoice;

  /** The days of a hospital, together with that hospital: a late answer must not bring the days of another one. */
  readonly calendar = loaded(
    () => {
      // Kept from the moment of asking, as the fallback where the answer names no hospital. On the
      // first request it is undefined, so null is sent and the server may offer one, say 601;
      // later requests then send 601.
      const asked = this.orderHospital;
      const query = { hospitalId: asked?.hospitalId ?? null, storeCommodityDetailIds: this.itemIds };
      return this.server.getAppointmentCalendar(query).pipe(
        map(({ list: days, hospitalDetail }) => ({
          numberPool: days ?? [],
          orderHospital: hospitalDetail?.id ? choiceOf(hospitalDetail) : asked,
        })),
      );
    },
    { failure: '获取数据失败' },
  );
  /** Yuan, for all that is to be examined. */
  readonly price = loaded(() => this.server.getPriceByStoreCommodityDetailId(this.itemIds), {
    refused: '获取套餐价格失败~',
  });

  get orderHospital(): ExamHospitalChoice | undefined {
    // The loaded calendar wins over the choice, so a new choice takes effect once the calendar has
    // been forgotten.
    return this.calendar.value?.orderHospital ?? this.chosenHospital;
  }

  private get itemIds(): string {
    // Base items come first, then the added ones, as in "11,8907". Calendar and price share this
    // text, so both speak of the same items.
    return detailIds([...itemsIn(this.basePackages), ...this.customPackages]);
  }

  ionViewWillEnter(): void {
    void this.calendar.refresh();
    void this.price.refresh();
  }

  async selectHospital(): Promise<void> {
    const { result } = await this.appNavCtrl.push('mall/medical-exam-package/medical-exam-hospital');
    const hospital = await result;
    // The page was closed without a choice: hospital, day and calendar stay.
    if (!hospital) return;
    this.chosenHospital = hospital;
    this.orderDate = '';
    // Without this the former hospital would still be the current one, and the next request would
    // ask for it again. The loading itself is left to `ionViewWillEnter` on the way back.
    this.calendar.forget();
  }

  showItems(): void {
    void this.appNavCtrl.push('mall/medical-exam-package/package-item', { packageItems: this.basePackages });
  }

  async selectCustomItems(): Promise<void> {
    const { basePackages, customPackages: selectedList } = this;
    const { hasRadiation } = this.params;
    const choice = await this.modalUtils.openDialog<{ list?: ExamItem[] }>(CustomPackageItemsComponent, {
      selectedList,
      basePackages,
      hasRadiation,
    });
    // A dialog closed without an answer keeps the earlier items, while an answer without a list
    // clears them.
    if (choice) this.customPackages = choice.list ?? [];
    // The chosen day is kept, although the new items may have other open days; `nextStep` compares
    // it with the renewed calendar.
    await Promise.all([this.calendar.renew(), this.price.renew()]);
  }

  nextStep(): void {
    const { packageDetail, basePackages, customPackages, orderDate, orderHospital, price, calendar } = this;
    // The second check is a function because the days can be read only once the first has found a
    // calendar. A day that was chosen earlier but is missing from the latest days stops here.
    const isPassed = this.formChecks.pass([
      [calendar.isThere && orderDate, '请选择预约日期'],
      [() => openDay(calendar.value!.numberPool, orderDate), '所选日期已约满，请重新选择'],
      [orderHospital, '请选择体检地址'],
    ]);
    if (!isPassed) return;
    const order: PackageOrderParams = {
      packageDetail,
      basePackages,
      customPackages,
      orderDate,
      orderHospital: orderHospital!,
      orderPrice: price.value!,
      orderForm: this.orderForm,
    };
    void this.appNavCtrl.push('mall/order/create-package-order', order);
  }
}
