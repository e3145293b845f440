import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { SmsCodeButtonComponent } from '@shared/forms/sms-code-button.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import { GuestServer } from '../../guest.server';

/** Where the link of a guest invitation leads: the doctor, who may not have the app, accepts with the phone number. */
@Component({
  selector: 'guest-invite-information-page',
  imports: [AppSharedModule, SmsCodeButtonComponent],
  templateUrl: './guest-invite-information.page.html',
})
export class GuestInviteInformationPage implements ViewWillEnter {
  readonly groupServer = inject(GroupServer);
  readonly guestServer = inject(GuestServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  private readonly params = inject(ActivatedRoute).snapshot.params;
  readonly expertCircleId: string = this.params['expertCircleId'];
  readonly roleId: string = this.params['roleId'];
  readonly roleName: string = this.params['roleName'];

  readonly circleInfo = loaded(
    () => this.groupServer.getCircleDetail(this.expertCircleId).pipe(map(({ data }) => data)),
    { failure: '服务器出错啦~~' },
  );
  phone = '';
  code = '';
  isAccept = false;

  ionViewWillEnter(): void {
    void this.circleInfo.refresh();
  }

  readonly getCode = async (): Promise<boolean> => {
    if (!this.phone) {
      void this.toastUtils.showToast('请输入手机号');
      return false;
    }
    const send = () => this.guestServer.sendVerificationCodeByPhone(this.phone);
    const sent = await this.underLoading(send, { failure: '服务器出错啦~~' });
    if (!sent) return false;
    void this.toastUtils.showToast('已发送');
    return true;
  };

  async accept(): Promise<void> {
    const { phone, code: verificationCode, roleId: circleDoctorRoleId, expertCircleId: circleId } = this;
    if (!phone || !verificationCode) {
      void this.toastUtils.showToast(phone ? '请输入验证码' : '请输入注册手机号');
      return;
    }
    const join = () => this.guestServer.joinAssistant({ circleDoctorRoleId, circleId, phone, verificationCode });
    const joined = await this.underLoading(join, { success: '加入成功', failure: '服务器出错啦~~' });
    if (joined) this.isAccept = true;
  }
}
