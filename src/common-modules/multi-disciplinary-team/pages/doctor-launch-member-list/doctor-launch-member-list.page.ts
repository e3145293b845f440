/*
 * Shows the doctors who may take part, lets the user tick, add and mark them, and launches the
 * consultation with those ticked. The loaded list is the shared state: the groups on the page, the
 * choice and the dialogs all read it, and changes are made by replacing its value or removing from
 * it. `done` hands the chosen doctors to one `ConsultationLaunch`, which remembers between tries
 * what has been sent. The same object decides how the page may be left.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { Choice } from '@shared/lists/choice';
import { ChoiceButtonsComponent } from '@shared/lists/choice-buttons.component';
import { loaded } from '@shared/loading/loaded';
import { MdtDoctorRowComponent } from '../../components/mdt-doctor-row/mdt-doctor-row.component';
import { TempSecretaryComponent } from '../../components/temp-secretary/temp-secretary.component';
import { inviteBySearch } from '../../invite-by-search';
import { MdtRoleType } from '../../mdt-codes';
import type { MdtLaunchDoctor } from '../../mdt-launch';
import { MdtServerApis } from '../../mdt.server';
import { ConsultationLaunch } from './consultation-launch';

/** Who takes part in the consultation: doctors of the team, and others whom the user invites. Launches it in the end. */
@Component({
  selector: 'doctor-launch-member-list-page',
  imports: [AppSharedModule, ChoiceButtonsComponent, MdtDoctorRowComponent],
  templateUrl: './doctor-launch-member-list.page.html',
})
export class DoctorLaunchMemberListPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly modalUtils = inject(ModalUtils);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly inviteBySearch = inviteBySearch();

  private readonly submitData =
    this.appNavCtrl.getParams<'multi-disciplinary-team/doctor-launch-member-list'>()!.submitData;
  /**
   * One for the whole life of the page. A new one for each tap would forget the consultation
   * already created and create it again.
   */
  private readonly launch = new ConsultationLaunch(this.mdtServerApis, this.submitData);

  /** The doctors of the team, then those from outside. */
  readonly doctors = loaded(() => this.mdtServerApis.getMemberList({ mdtGroupId: this.submitData.groupId }));
  /** The only way to have the leader take part is to tick everybody. */
  readonly choice = new Choice(() => this.items);

  constructor() {
    // Going back has to pass through `leave`, which may have to warn first.
    wayBack(() => this.leave());
  }

  ngOnInit(): void {
    // Set before anything can be sent, whatever type the earlier steps put into the record.
    this.submitData.type = '0';
    void this.doctors.refresh();
  }

  get items(): MdtLaunchDoctor[] {
    // Empty until the doctors are loaded, so the groups and the choice can be read at any time.
    return this.doctors.value ?? [];
  }

  /** The doctors as they stand on the page. */
  get member() {
    // Temporary secretaries are left out here, so a member marked as one stands in their group
    // alone and not in two.
    const withRole = (role: MdtRoleType) =>
      this.items.filter(({ roleType, isTempSecretary }) => isCode(roleType, role) && !isTempSecretary);
    return {
      leader: withRole(MdtRoleType.Leader),
      secretary: withRole(MdtRoleType.Secretary),
      tempSecretary: this.items.filter(({ isTempSecretary }) => isTempSecretary),
      member: withRole(MdtRoleType.Member),
    };
  }

  async setting(): Promise<void> {
    const secretary = { text: '设置临时秘书', value: () => this.setting_temp_secretary() };
    const invitation = { text: '邀请新成员', value: () => this.invite_member() };
    // Marking a secretary is offered only while there is a plain member left to mark.
    const choices = this.member.member.length ? [secretary, invitation] : [invitation];
    // The sheet gives back the function of the chosen entry, which runs after the sheet is done.
    const act = await this.actionSheetUtils.choose('', choices, '取消');
    // Nothing is run when the user cancels.
    await act?.();
  }

  async setting_temp_secretary(): Promise<void> {
    const { items } = this;
    const marked = await this.modalUtils.openDialog<MdtLaunchDoctor[]>(TempSecretaryComponent, { items });
    // The dialog gives back a list that replaces the present one; without a result the marks stay
    // as they were.
    if (marked) this.doctors.value = marked;
  }

  async invite_member(): Promise<void> {
    // The search is told who is already here. Doctors without a user id drop out through the empty
    // array.
    const invited = await this.inviteBySearch(this.items.flatMap(({ userId }) => userId ?? []));
    // The list is read again after the search, and the invited come last, behind the team.
    this.doctors.value = [...this.items, ...invited];
  }

  cancel(userId?: Id): void {
    this.doctors.remove((doctor) => doctor.userId === userId);
  }

  async done(): Promise<void> {
    const { chosen } = this.choice;
    // Checked before the launch is touched, so an empty choice creates no consultation.
    if (!chosen.length) return this.toastUtils.showToast('您还未选择成员哦~', 1800, 'bottom');
    // Success and refusal both give a text and end the launch. A failure gives none, and the page
    // stays for another try, which goes on with the same `launch`.
    const ending = await this.underLoading(() => this.launch.send(chosen), { failure: '服务器出错啦~~' });
    if (!ending) return;
    // Not awaited, so the way home begins at once.
    void this.toastUtils.showToast(ending);
    this.end();
  }

  /** The pages before this one could only launch the same consultation once more. */
  private async leave(): Promise<void> {
    const { warning: message } = this.launch;
    // Without a warning nothing can have been created, and the step before is opened as usual.
    // Otherwise the user must agree, and is then led home past the earlier steps.
    if (!message) this.appNavCtrl.pop();
    else if (await this.alertUtils.confirm({ message, okText: '离开' })) this.end();
  }

  private end(): void {
    this.appNavCtrl.back('multi-disciplinary-team/mdt-home');
  }
}
