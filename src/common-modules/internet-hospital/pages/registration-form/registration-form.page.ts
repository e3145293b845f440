import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { onceShown } from '@core/navigation/once-shown';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { CampusEntry, registrationContext } from '../../campuses';
import type { RegistrationBasicInfo } from '../../components/clinic-slots/clinic-slots.component';
import { PaymentNoticeComponent } from '../../components/payment-notice/payment-notice.component';
import { ResponseModalComponent } from '../../components/response-modal/response-modal.component';
import { HisGatewayServer, type HisPatient } from '../../his-gateway.server';
import type { HisGatewayResult } from '../../his-records';
import { MedicalCardholderServer } from '../../medical-cardholder.server';

interface Params {
  pbxh: Id;
  zzlxid: Id;
  holderId?: Id;
  basicInfo?: RegistrationBasicInfo;
}

/** Who registers, and for what. An appointment is booked from here; a registration for today goes on to its payment. */
@Component({
  selector: 'registration-form-page',
  imports: [AppSharedModule, PaymentNoticeComponent],
  templateUrl: './registration-form.page.html',
})
export class RegistrationFormPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly stateService = inject(StateService);
  private readonly registrationServer = inject(HisGatewayServer);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly underLoading = underLoading();
  private readonly onceShown = onceShown();

  private readonly params = this.appNavCtrl.getParams<Params>();
  private readonly hospitalCode = registrationContext.HOSPITAL;
  readonly isForToday = registrationContext.ENTRY === CampusEntry.SameDay;
  readonly word = this.isForToday ? '挂号' : '预约';
  readonly basicInfo = this.params?.basicInfo;

  readonly cardholder = loaded(
    () =>
      this.medicalCardServer
        .getCardholderDetail(this.params!.holderId!)
        .pipe(tap((holder) => (this.phone = holder?.phoneNo ?? ''))),
    { failure: '服务器出错啦~' },
  );
  /** May be another one than the cardholder's own. */
  phone = '';
  /** The user has gone on to the new appointment. */
  private isBooked = false;

  /** A phone number that is still on its way would replace a typed one, or miss the booking. */
  get isReady(): boolean {
    return !!this.cardholder.value && !this.cardholder.loading;
  }

  ionViewWillEnter(): void {
    // Every way back from there leads where its arrow does, a swipe and the phone's key too: here they would book again.
    if (this.isBooked) {
      this.appNavCtrl.back('internet-hospital/registration-home');
      return;
    }
    if (this.params?.holderId) void this.cardholder.refresh();
  }

  navToUpdateMedicalCardHolderPage() {
    const { holderId } = this.params ?? {};
    return this.appNavCtrl.push('internet-hospital/update-medical-card-holder', holderId ? { holderId } : undefined);
  }

  async submitAppointment(): Promise<void> {
    const { patientId: patid, name: hzxm } = this.cardholder.value!;
    const { pbxh, zzlxid } = this.params!;
    const appointment = { patid, pbxh, zzlxid, yyhx: 0, lxdh: this.phone, hzxm } as const;
    // The user must know of a booking before they can make another.
    const book = () =>
      this.registrationServer
        .putMzyy(appointment, this.hospitalCode)
        .pipe(tap((response) => response && this.onceShown(() => void this.tellOutcome(response, { patid, hzxm }))));
    await this.underLoading(book);
  }

  private async tellOutcome(response: HisGatewayResult & { yyxh?: Id }, patient: HisPatient): Promise<void> {
    const message = response.success ? '预约成功' : `预约失败：${response.message ?? ''}`;
    // A further impatient tap would close it unread, and the next one book again.
    const options = { backdropDismiss: false };
    const isBooked = await this.modalUtils.openDialog<boolean>(ResponseModalComponent, { response, message }, options);
    if (!isBooked) return;
    this.isBooked = true;
    const detail = { ...patient, yyxh: response.yyxh, yqdm: this.hospitalCode, backToHome: true };
    void this.appNavCtrl.push('internet-hospital/pre-registration-detail', detail);
  }

  navToRegistrationPayment(): void {
    if (this.stateService.getState(orgInfoState.stateName).orgId !== OrgId.Civoran) {
      void this.toastUtils.showToast('支付功能暂未开放, 敬请期待..');
      return;
    }
    const { patientId: patid, name: hzxm } = this.cardholder.value!;
    const { pbxh: pbmxxh, zzlxid } = this.params!;
    void this.appNavCtrl.push('internet-hospital/registration-payment', {
      patid,
      hzxm,
      pbmxxh,
      zzlxid,
      basicInfo: this.basicInfo,
    });
  }

  async back(): Promise<void> {
    await this.alertUtils.showAlert({
      message: `是否放弃本次${this.word}?`,
      buttons: [{ text: '放弃', handler: () => this.appNavCtrl.pop() }, { text: `继续${this.word}` }],
    });
  }
}
