/*
 * Offers the roles the account does not have yet and binds the chosen one on the server. The
 * constructor reads the stored role once and works out the choices and the texts from it. From
 * there getReplace checks the choice and asks for confirmation, and changeRoleType sends it, has
 * the details read again and leaves the page.
 */
import { Component, inject } from '@angular/core';
import { CommonLoginServerApis } from '@core/login/common-login.server';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * Has a name of its own because the constructor falls back to this very object and then compares
 * by identity; a copy of it would not be filtered out there.
 */
const patient = {
  roleType: UserRoleType.Patient,
  roleTypeValue: '普通用户',
  content: '提供化验单拍照识别上传、智能问诊、全程智能电子病历、智慧社区/实时随访/用药提醒等功能。',
};

const roles = [
  {
    roleType: UserRoleType.Doctor,
    roleTypeValue: '专业用户',
    content:
      '专为医生订制。辅助智能诊断和全病程优化治疗方案推荐，为医生提供24小时智慧支持；全病程指标监控分析和智慧社区，使医生高效管理患者；一体化医学知识查询，药物查询，是医生随身的医学伙伴。',
  },
  patient,
  {
    roleType: UserRoleType.Assistant,
    roleTypeValue: '助理用户',
    content:
      '专为护士、药师与科研人员订制，提供智慧社区等智能病患管理、互动模块和智能诊断、全程治疗方案推荐等智能化功能。',
  },
];

/** Turns the account into another kind of account. Verified doctors stay what they are, and are not led here. */
@Component({
  selector: 'role-type-select-page',
  imports: [AppSharedModule],
  templateUrl: './role-type-select.page.html',
  styleUrl: './role-type-select.page.css',
})
export class RoleTypeSelectPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private readonly underLoading = underLoading();

  readonly list: typeof roles;
  readonly currentUserRole: string;
  /** The roles to choose from, as a sentence names them. */
  readonly currentRoleReplace: string;
  replaceRoleType?: UserRoleType;

  constructor() {
    const { roleType } = inject(StateService).getState(userDetailInfoState.stateName);
    // Without a stored role nothing is filtered out, and all three roles can be chosen.
    this.list = roles.filter((role) => role.roleType !== roleType);
    // Whoever has not chosen a role yet is treated as a patient.
    const current = roles.find((role) => role.roleType === roleType) ?? patient;
    // For a doctor this leaves “普通用户” 或 “助理用户”. Without a role, the patient counts as current, and
    // the sentence names the doctor and the assistant.
    const others = roles.filter((role) => role !== current);
    this.currentUserRole = current.roleTypeValue;
    this.currentRoleReplace = others.map(({ roleTypeValue }) => `“${roleTypeValue}”`).join(' 或 ');
  }

  async getReplace(): Promise<void> {
    // Until something is chosen, replaceRoleType is undefined and matches no role, so the user is
    // told to choose and nothing is sent.
    const role = roles.find(({ roleType }) => roleType === this.replaceRoleType);
    if (!role) return this.toastUtils.showToast('请选择您要更换的角色');
    const message = `确定切换账号类型为${role.roleTypeValue}`;
    if (await this.alertUtils.confirm({ header: '确认选择', message, okText: '确认切换' })) {
      await this.changeRoleType(role.roleType);
    }
  }

  private async changeRoleType(roleType: UserRoleType): Promise<void> {
    const texts = { success: '切换成功，重新登录后生效', failure: '绑定失败', onlySets: true };
    // Without a success the page stays open, and the user can try again.
    if (!(await this.underLoading(() => this.commonLoginServerApis.bindRoleType(roleType), texts))) return;
    // Not waited for: the page closes at once, and the details follow on their own.
    void this.loginStateProvider.initUserDetailInfo();
    this.appNavCtrl.pop();
  }
}
