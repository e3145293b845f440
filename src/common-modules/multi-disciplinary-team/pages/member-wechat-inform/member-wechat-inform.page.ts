import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { SmsCodeButtonComponent } from '@shared/forms/sms-code-button.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { MdtRoleType } from '../../mdt-codes';
import { MdtServerApis } from '../../mdt.server';

/** Where the link of a team's invitation leads: the doctor, who may not be logged in here, joins with the phone number. */
@Component({
  selector: 'member-wechat-inform-page',
  imports: [AppSharedModule, SmsCodeButtonComponent],
  templateUrl: './member-wechat-inform.page.html',
  styleUrl: './member-wechat-inform.page.css',
})
export class MemberWechatInformPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/member-wechat-inform'>()!;
  private readonly inviteType = Number(this.params.inviteType);
  readonly isMember = this.inviteType === MdtRoleType.Member;
  readonly isSecretary = this.inviteType === MdtRoleType.Secretary;

  readonly group = loaded(
    () => this.mdtServerApis.getMdtGroupInfoByNotLogin(this.params.groupId).pipe(map((data) => data?.groupContentInfo)),
    { failure: '服务器出错啦~~' },
  );
  phone?: number | null;
  code = '';
  isAccept = false;

  ionViewWillEnter(): void {
    void this.group.refresh();
  }

  readonly waitingText = (seconds: number): string => `${seconds}s`;

  readonly getCode = async (): Promise<boolean> => {
    const { phone } = this;
    if (!phone) {
      void this.toastUtils.showToast('请输入手机号');
      return false;
    }
    const send = () => this.mdtServerApis.sendVerificationAnon(phone);
    const sent = await this.underLoading(send, { failure: '服务器出错啦~~' });
    if (sent) void this.toastUtils.showToast('已发送');
    return !!sent;
  };

  async join(): Promise<void> {
    const { phone, code: verificationCode, inviteType: roleType } = this;
    const isComplete = this.formChecks.pass([
      [phone, '请输入注册手机号'],
      [verificationCode, '请输入验证码'],
    ]);
    if (!isComplete) return;
    const form = { mdtGroupId: this.params.groupId, phone: phone!, verificationCode, roleType };
    const texts = { success: '加入成功', failure: '服务器出错啦~~', overlay: false } as const;
    if (await this.underLoading(() => this.mdtServerApis.joinGroupByWechatInvite(form), texts)) this.isAccept = true;
  }
}
