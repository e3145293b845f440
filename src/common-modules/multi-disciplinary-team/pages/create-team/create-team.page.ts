/*
 * Holds the form with which a team is founded or changed. The page parameter decides between the
 * two: with a `groupInfo` the form starts as a copy of that team, without one it starts empty. The
 * department is kept apart from the other entries, because a dialog chooses it as an id with a
 * name, and `submit` joins both again. One server call serves both cases, and the page closes only
 * after a successful save.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { AvatarPickerDirective } from '@shared/pictures/image-picker.directive';
import {
  type ChosenDepartment,
  GroupDepartmentListComponent,
} from '../../components/group-department-list/group-department-list.component';
import type { MdtGroup, MdtGroupForm } from '../../mdt-team';
import { MdtServerApis } from '../../mdt.server';

/** Founds a team, or changes the team `groupInfo`. */
@Component({
  selector: 'create-team-page',
  imports: [AppSharedModule, AvatarPickerDirective],
  templateUrl: './create-team.page.html',
  styleUrl: './create-team.page.css',
})
export class CreateTeamPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly underLoading = underLoading();

  private readonly groupInfo = this.appNavCtrl.getParams<'multi-disciplinary-team/create-team'>()?.groupInfo;
  /**
   * Settled once at construction; later it selects the success message and the `onlySets` option
   * of the request.
   */
  readonly isEdit = !!this.groupInfo;
  /** `price` is null while the field is empty. */
  readonly submitData: Omit<MdtGroupForm, 'price'> & { price?: number | null } = {
    name: '',
    imgUrl: '',
    summary: '',
    ...(this.groupInfo && { ...this.groupInfo, groupId: this.groupInfo.id }),
  };
  /** A new team begins with its founder's. */
  department = departmentOf(this.groupInfo ?? inject(StateService).getState(userDetailInfoState.stateName));

  constructor() {
    askBeforeLeaving(() => this.submitData);
  }

  async chooseDepartment(): Promise<void> {
    const { id: checkedId, name: checkedName } = this.department;
    const dialog = { checkedId, checkedName };
    const chosen = await this.modalUtils.openDialog<ChosenDepartment>(GroupDepartmentListComponent, dialog);
    // A dialog closed without a choice gives nothing, and the department shown before stays.
    if (chosen) this.department = chosen;
  }

  async submit(): Promise<void> {
    // The price is taken out because it may be null here, which the request does not allow.
    const { price, ...rest } = this.submitData;
    const { id: departmentId } = this.department;
    // The name is trimmed for the check alone and is sent as entered. An empty price becomes ''
    // and fails, while 0 becomes '0' and passes.
    const isComplete = this.formChecks.pass([
      [rest.name?.trim(), '请输入团队名称'],
      [departmentId, '请选择团队科室'],
      // 0 is a fee, too.
      [String(price ?? ''), '请输入团队费用'],
    ]);
    if (!isComplete) return;
    // `departmentId` has to follow the spread: a changed team brings its old one in `rest`, say
    // 15, and a newly chosen 12 must replace it. The check above has ruled out a null price.
    const form = { ...rest, departmentId, price: price! };
    const success = this.isEdit ? '编辑成功' : '创建成功';
    const saved = await this.underLoading(() => this.mdtServerApis.createMdtGroup(form), {
      success,
      failure: '服务器出错啦~~~',
      onlySets: this.isEdit,
    });
    // After a refusal or a failure the page stays open, so that the entries are not lost.
    if (saved) this.appNavCtrl.pop();
  }
}

/**
 * Works for a team as well as for the logged-in user, since it reads just the two department
 * fields. A missing id stays undefined, which `submit` then reports.
 */
const departmentOf = ({ departmentId, departmentValue = '' }: Partial<MdtGroup>): ChosenDepartment => ({
  id: departmentId,
  name: departmentValue,
});
