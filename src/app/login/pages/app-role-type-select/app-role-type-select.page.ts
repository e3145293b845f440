/*
 * Offers the roles as cards and binds the account to the one the user picks. choose() asks for
 * confirmation, sends the role to the server and then completes the login with it; each step runs
 * only if the one before it succeeded. The page that pushes this one supplies the inputs, of which
 * choose() uses formData alone.
 */
import { Component, inject } from '@angular/core';
import { CommonLoginServerApis, type LoginReply } from '@core/login/common-login.server';
import { UserRoleType } from '@core/login/user-detail-info';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { firstValueFrom } from 'rxjs';
import { LoginHeaderComponent } from '../../components/login-header.component';
import { LoginCompletion, type OpenLogin } from '../../login-completion';

interface RoleCard {
  roleType: UserRoleType;
  /** As the question before the choice names it. */
  shortName: string;
  title: string;
  /** The sentence in three parts; the middle one, whom the role is for, is highlighted. */
  text: [before: string, whom: string, after: string];
  /**
   * A longer description, which only the card for doctors has.
   */
  more?: string;
}

/** The one-time choice of what an account is for. It cannot be skipped. */
@Component({
  selector: 'app-role-type-select-page',
  imports: [AppSharedModule, LoginHeaderComponent],
  templateUrl: './app-role-type-select.page.html',
  styleUrls: ['../login-pages.css', './app-role-type-select.page.css'],
})
export class AppRoleTypeSelectPage implements OpenLogin {
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private readonly loginCompletion = inject(LoginCompletion);
  private readonly underLoading = underLoading();

  /** Handed in. */
  loginResponse?: LoginReply;
  formData?: { phone: number | string };

  readonly cards: RoleCard[] = [
    {
      roleType: UserRoleType.Doctor,
      shortName: '专业',
      title: '专业用户',
      text: ['专为', '医生', '订制。'],
      more: '辅助智能诊断和全病程优化治疗方案推荐，为医生提供24小时智慧支持；全病程指标监控分析和智慧社区，使医生高效管理患者；一体化医学知识查询，药物查询，是医生随身的医学伙伴。',
    },
    {
      roleType: UserRoleType.Assistant,
      shortName: '助理',
      title: '助理用户',
      text: [
        '专为',
        '护士、药师与科研人员',
        '订制，提供智慧社区等智能病患管理、互动模块和智能诊断、全程治疗方案推荐等智能化功能。',
      ],
    },
    {
      roleType: UserRoleType.Patient,
      shortName: '普通',
      title: '普通用户',
      text: [
        '专为',
        '病患',
        '订制，提供化验单拍照识别上传、智能问诊、全程智能电子病历、智慧社区/实时随访/用药提醒等功能。',
      ],
    },
  ];

  async choose({ roleType, shortName }: RoleCard): Promise<void> {
    // For the first card, whose short name is 专业, the question reads 是作为专业用户登陆.
    const question = { header: '确认选择', message: `是作为${shortName}用户登陆` };
    // Declining leaves the page as it is, and another card can be chosen.
    if (!(await this.alertUtils.confirm(question))) return;
    await this.underLoading(async () => {
      // The try block covers the binding alone, so an error while the login is completed is not
      // reported as a failed binding.
      try {
        await firstValueFrom(this.commonLoginServerApis.bindRoleType(roleType));
      } catch (error) {
        console.error('AppRoleTypeSelectPage.choose', error);
        // The error ends here: underLoading sees a task that has finished, and the login is not
        // completed. The user stays on the page and can choose again.
        return this.toastUtils.showToast('绑定失败');
      }
      // formData is undefined when the user comes from binding a phone number, since that path
      // hands over only the login reply.
      return this.loginCompletion.completeWithNewRole(this.formData);
    });
  }
}
