/*
 * Takes a chosen clinic slot and a cardholder, and either books the appointment or hands a
 * same-day registration over to payment. The campus context, read once at creation, decides
 * between the two. Each entry reloads the cardholder, and a flag decides whether the stored phone
 * number may replace the one in the field. Confirming checks the time, then the hospital number,
 * and only then goes on.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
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
import { askForCardholder, editCardholder } from '../../components/cardholder-needed/cardholder-needed.component';
import type { RegistrationBasicInfo } from '../../components/clinic-slots/clinic-slots.component';
import { PaymentNoticeComponent } from '../../components/payment-notice/payment-notice.component';
import { ResponseModalComponent } from '../../components/response-modal/response-modal.component';
import { HisGatewayServer, type HisPatient } from '../../his-gateway.server';
import { MedicalCardholderServer } from '../../medical-cardholder.server';
import { OVER, RegistrationDateUtils } from '../../registration-date-utils';

export interface RegistrationFormParams {
  pbxh: Id;
  zzlxid: Id;
  /**
   * Without it no cardholder is loaded, and the form never becomes ready.
   */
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
  private readonly dateUtils = inject(RegistrationDateUtils);
  private readonly medicalCardServer = inject(MedicalCardholderServer);
  private readonly underLoading = underLoading();
  private readonly editCardholder = editCardholder();
  private readonly askForCardholder = askForCardholder();

  private readonly params = this.appNavCtrl.getParams<'internet-hospital/registration-form'>();
  /**
   * Kept from creation on, so the booking and the detail page opened after it name the same campus
   * even if the shared context changes meanwhile.
   */
  private readonly hospitalCode = registrationContext.HOSPITAL;
  readonly isForToday = registrationContext.ENTRY === CampusEntry.SameDay;
  readonly word = this.isForToday ? '挂号' : '预约';
  readonly basicInfo = this.params?.basicInfo;

  readonly cardholder = loaded(() => this.loadCardholder(), { failure: '服务器出错啦~' });
  /** May be another one than the cardholder's own. */
  phone = '';
  /** What the user has typed stays when the page loads again, as after a new login, unless they have been to the editor. */
  private takesStoredPhone = true;

  constructor() {
    wayBack(() => this.back());
  }

  /** A phone number that is still on its way would replace a typed one, or miss the booking. */
  get isReady(): boolean {
    return !!this.cardholder.value && !this.cardholder.loading;
  }

  ionViewWillEnter(): void {
    if (this.params?.holderId) void this.cardholder.refresh();
  }

  navToUpdateMedicalCardHolderPage() {
    // Set before the editor opens, so that the load on return takes over a number changed there.
    this.takesStoredPhone = true;
    const { holderId: id } = this.params ?? {};
    return this.editCardholder(id ? { id } : undefined);
  }

  /** Books an appointment, or goes on to the payment of a registration for today. */
  async confirm(): Promise<void> {
    // Call it only while isReady holds; the cardholder is taken as loaded.
    const holder = this.cardholder.value!;
    // The form may have been open for a while, so the slot is checked again at the tap. It comes
    // before the cardholder check: nobody should be sent to the editor for hours that have ended.
    if (this.dateUtils.isOver(this.basicInfo)) {
      void this.toastUtils.showToast(OVER);
      this.appNavCtrl.pop();
    } else if (!holder.patientId) {
      // This way leads to the editor as well, so the stored number counts again afterwards.
      this.takesStoredPhone = true;
      await this.askForCardholder(holder);
    } else {
      const patient = { patid: holder.patientId, hzxm: holder.name };
      if (this.isForToday) this.navToRegistrationPayment(patient);
      else await this.submitAppointment(patient);
    }
  }

  private async submitAppointment(patient: HisPatient): Promise<void> {
    const { pbxh, zzlxid } = this.params!;
    // The number in the field goes along, which may differ from the cardholder's stored one. The
    // assertion keeps yyhx the literal 0 instead of widening it to a number.
    const appointment = { ...patient, pbxh, zzlxid, yyhx: 0, lxdh: this.phone } as const;
    const response = await this.underLoading(() => this.registrationServer.putMzyy(appointment, this.hospitalCode));
    // With null the booking may or may not have gone through, so the user is sent to the list of
    // appointments rather than told to try again. Undefined ends without a text from here.
    if (response === null) void this.toastUtils.showToast('医院没有答复，请先在“我的预约”里查看是否已经预约');
    if (!response) return;
    const message = response.success ? '预约成功' : `预约失败：${response.message ?? ''}`;
    // A further impatient tap would close it unread, and the next one book again.
    const options = { backdropDismiss: false };
    // The dialog shows refusals too. Only a true result leads on; after anything else the form
    // stays open with what was entered.
    const isBooked = await this.modalUtils.openDialog<boolean>(ResponseModalComponent, { response, message }, options);
    if (!isBooked) return;
    // With backToHome set, the detail page need not lead back to this form, where the same
    // appointment could be booked again.
    const detail = { ...patient, yyxh: response.yyxh, yqdm: this.hospitalCode, backToHome: true };
    void this.appNavCtrl.push('internet-hospital/pre-registration-detail', detail);
  }

  private navToRegistrationPayment(patient: HisPatient): void {
    // For other organisations a same-day registration ends here with a notice, before the payment
    // page is opened.
    if (this.stateService.getState(orgInfoState.stateName).orgId !== OrgId.Civoran) {
      void this.toastUtils.showToast('支付功能暂未开放, 敬请期待..');
      return;
    }
    // The payment page expects the same schedule number under another name.
    const { pbxh: pbmxxh, zzlxid } = this.params!;
    const { basicInfo } = this;
    void this.appNavCtrl.push('internet-hospital/registration-payment', { ...patient, pbmxxh, zzlxid, basicInfo });
  }

  private loadCardholder() {
    // The caller has checked that there is a holderId; ionViewWillEnter starts no load without
    // one.
    return this.medicalCardServer.getCardholderDetail(this.params!.holderId!).pipe(
      tap((holder) => {
        // The first load fills in the stored number and lowers the flag, so a typed 139 outlives
        // the next load. A visit to the editor raises it, and the load after that takes the stored
        // number, say 137.
        if (this.takesStoredPhone) this.phone = holder?.phoneNo ?? '';
        // If no cardholder came, the flag is raised, so the next load that finds one fills in its
        // number.
        this.takesStoredPhone = !holder;
      }),
    );
  }

  private async back(): Promise<void> {
    // Leaving takes an explicit choice, as the entries would be lost. The second button has no
    // handler and just closes the question.
    await this.alertUtils.showAlert({
      message: `是否放弃本次${this.word}?`,
      buttons: [{ text: '放弃', handler: () => this.appNavCtrl.pop() }, { text: `继续${this.word}` }],
    });
  }
}
