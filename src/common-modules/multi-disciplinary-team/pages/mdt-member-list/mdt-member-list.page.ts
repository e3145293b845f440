/*
 * Shows doctors in one of two modes, told apart by whether the navigation parameters hold
 * roomInfo. Without it the opener's own list is shown: the leader picks an edit, ticks doctors and
 * applies it, and a successful change closes the page. With it the list is fetched on opening, and
 * a successful invitation or change of secretary fetches it again while the page stays open. Both
 * modes read one loaded list, which the getters split by state into those who take part and those
 * who can still be asked.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { type Id, Refusal } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, tap } from 'rxjs';
import { CheckboxMemberListComponent } from '../../components/checkbox-member-list/checkbox-member-list.component';
import { DoctorAnswerComponent } from '../../components/doctor-answer/doctor-answer.component';
import { MdtDoctorRowComponent } from '../../components/mdt-doctor-row/mdt-doctor-row.component';
import { RadioMemberListComponent } from '../../components/radio-member-list/radio-member-list.component';
import { inviteBySearch } from '../../invite-by-search';
import { MdtDoctorState, MdtPatientInfoState, MdtRoleType } from '../../mdt-codes';
import type { MdtPatientDoctor, MdtPatientInfo } from '../../mdt-consultation';
import type { MdtLaunchDoctor } from '../../mdt-launch';
import type { MdtGroupDoctor } from '../../mdt-team';
import { MdtServerApis } from '../../mdt.server';

/** What the leader does with the doctors whom he ticks. */
enum MemberEdit {
  /**
   * The calls to transfer() pass their own literals 1 and 2, which agree with the first two values
   * but are not taken from them. Renumbering here would not change what those calls send.
   */
  Secretary = 1,
  Leader = 2,
  Delete = 3,
}

/**
 * One list serves both modes, so a row has both shapes: the team's edits read mdtGroupId, the
 * consultation's read state and isTempSecretary.
 */
type ListedDoctor = MdtGroupDoctor & MdtPatientDoctor;

export interface MemberListParams {
  /** The doctors of a team. */
  memberList?: ListedDoctor[] | null;
  /** The viewer's role in that team. */
  userLoginRoleType?: Id;
  /** A consultation: the page shows its doctors then, and looks for them itself. */
  roomInfo?: MdtPatientInfo;
}

/** The doctors of a team, whose roles the leader changes here, or those of one consultation, to which further ones come. */
@Component({
  selector: 'mdt-member-list-page',
  imports: [
    AppSharedModule,
    CheckboxMemberListComponent,
    DoctorAnswerComponent,
    MdtDoctorRowComponent,
    RadioMemberListComponent,
  ],
  templateUrl: './mdt-member-list.page.html',
  styles: `
    /* At the right, and below the name, which it would leave no room beside it. */
    mdt-doctor-row ion-button:not([slot]) {
      display: block;
      width: fit-content;
      margin-inline-start: auto;
    }
  `,
})
export class MdtMemberListPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly underLoading = underLoading();
  private readonly inviteBySearch = inviteBySearch();

  /**
   * Field initialisers run from top to bottom, so params must stay above roomInfo, and both above
   * doctors. Opened without parameters, the page shows an empty team.
   */
  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/mdt-member-list'>() ?? {};
  private readonly roomInfo = this.params.roomInfo;
  /**
   * A team's list is given at once, and a missing one counts as empty. For a consultation nothing
   * is given, and ngOnInit starts the loader, which reads roomInfo without a check and so may run
   * only in that mode.
   */
  readonly doctors = loaded(() => this.findPatientInfoDetail(), {
    given: this.roomInfo ? undefined : (this.params.memberList ?? []),
  });

  readonly edits = MemberEdit;
  readonly titles = {
    [MemberEdit.Secretary]: '设为秘书',
    [MemberEdit.Leader]: '转让组长',
    [MemberEdit.Delete]: '删除组员',
  };
  /**
   * Undefined while no edit is under way.
   */
  editType?: MemberEdit;
  /** Of those who are ticked, joined by ",". */
  doctorIds = '';

  ngOnInit(): void {
    if (this.roomInfo) void this.doctors.refresh();
  }

  /**
   * Before a list has loaded this is empty, which also keeps mayEdit false and mdtGroupId
   * undefined.
   */
  get memberList(): ListedDoctor[] {
    return this.doctors.value?.filter(({ state }) => !isCode(state, MdtDoctorState.NotInvited)) ?? [];
  }

  /** Doctors of the team who can still be asked to the consultation. */
  get noJoinedList(): ListedDoctor[] {
    // The exact complement of memberList: a loaded doctor is in one of the two lists, never in
    // both.
    return this.doctors.value?.filter(({ state }) => isCode(state, MdtDoctorState.NotInvited)) ?? [];
  }

  get mayEdit(): boolean {
    return isCode(this.params.userLoginRoleType, MdtRoleType.Leader) && this.memberList.length > 0;
  }

  // The team

  async editActionSheet(): Promise<void> {
    // Ticks from an earlier edit go before the sheet opens, so that doctors ticked for deletion
    // are not carried over into a transfer.
    this.cancelSet();
    this.editType = await this.actionSheetUtils.choose('', [
      { text: '设置秘书', value: MemberEdit.Secretary },
      { text: '转让组长', value: MemberEdit.Leader },
      { text: '删除组员', value: MemberEdit.Delete },
    ]);
  }

  cancelSet(): void {
    this.editType = undefined;
    this.doctorIds = '';
  }

  /**
   * Needs no tick, unlike the other two edits: with none, an empty doctorIdList is sent.
   */
  setSecretary(): Promise<void> {
    return this.transfer(1, '设置成功');
  }

  async transferLeader(): Promise<void> {
    if (!this.doctorIds) return this.toastUtils.showToast('请选择需要转让的成员');
    const question = { header: '提示', message: '确定要转让组长身份吗?' };
    // Declining changes nothing: the edit and its ticks stay as they are.
    if (await this.alertUtils.confirm(question)) await this.transfer(2, '转让成功');
  }

  async deleteMembers(): Promise<void> {
    const { doctorIds, mdtGroupId } = this;
    if (!doctorIds) return this.toastUtils.showToast('请选择成员');
    // Here the ids go out as the joined text, whereas transfer() turns them into a list of
    // numbers.
    await this.change(() => this.mdtServerApis.deleteGroupDoctor({ doctorIds, mdtGroupId }), { success: '删除成功' });
  }

  private get mdtGroupId(): Id | undefined {
    // Taken from the first doctor, which relies on the whole list belonging to one team.
    return this.memberList[0]?.mdtGroupId;
  }

  private transfer(type: 1 | 2, success: string): Promise<void> {
    const { mdtGroupId } = this;
    // "12,15" becomes [12, 15]. An empty text splits into one empty piece, which the filter drops,
    // since Number would otherwise make the id 0 of it.
    const doctorIdList = this.doctorIds.split(',').filter(Boolean).map(Number);
    const transfer = () => this.mdtServerApis.transferRoleType({ doctorIdList, type, mdtGroupId });
    return this.change(transfer, { success, refused: '设置失败' });
  }

  private async change(change: () => Observable<object>, texts: UnderLoadingOptions): Promise<void> {
    // The caller's texts come last, so they can replace the defaults.
    const options = { failure: '服务器出错啦~~', overlay: false, onlySets: true, ...texts };
    const done = await this.underLoading(change, options);
    // The page closes only after a success. Otherwise it stays open with its ticks for another
    // try.
    if (done) this.appNavCtrl.pop();
  }

  // The consultation

  /** The leader invites until the consultation ends; before he has agreed to it, the doctor who has launched it. */
  get showInvite(): boolean {
    if (!this.roomInfo) return false;
    // These values are the opener's and are not updated when the doctors are fetched again, so the
    // answer reflects the consultation as it was when the page opened.
    const { doctorRoleType, patientInfoState, isMeCreate } = this.roomInfo;
    const { Waiting, Running, AwaitsLeader } = MdtPatientInfoState;
    const isLeader = isCode(doctorRoleType, MdtRoleType.Leader);
    return (
      (isLeader && isCode(patientInfoState, Waiting, Running)) ||
      (!!isMeCreate && isCode(patientInfoState, AwaitsLeader))
    );
  }

  /**
   * For a joined doctor with the role Member, exactly one of this and isTempSecretary() holds, so
   * he can be either appointed or released.
   */
  mayBecomeSecretary({ userRoleType, state, isTempSecretary }: ListedDoctor): boolean {
    return isCode(state, MdtDoctorState.Joined) && isCode(userRoleType, MdtRoleType.Member) && !isTempSecretary;
  }

  isTempSecretary({ userRoleType, state, isTempSecretary }: ListedDoctor): boolean {
    return isCode(state, MdtDoctorState.Joined) && !isCode(userRoleType, MdtRoleType.Leader) && !!isTempSecretary;
  }

  /** Who has refused can be asked again. */
  async invite_member(): Promise<void> {
    // memberList already lacks those not yet invited, so neither they nor the refused are among
    // the ids handed to the search.
    const asked = this.memberList.filter(({ state }) => !isCode(state, MdtDoctorState.Refused));
    const chosen = await this.inviteBySearch(asked.map(({ userId }) => userId));
    if (chosen.length) await this.invite(chosen);
  }

  invite(doctors: (MdtLaunchDoctor | MdtPatientDoctor)[]): Promise<void> {
    // Ids may be numbers or text, so they are compared and joined as text throughout.
    const userIds = doctors.map(({ userId }) => String(userId));
    const invite = () =>
      this.mdtServerApis
        .inviteDoctorWhenCreatePatient(doctors, this.roomInfo!.patientInfoId)
        .pipe(tap(() => this.markInvited(userIds)));
    return this.changeDoctors(invite, { to: userIds.join(), success: '邀请成功', refused: '邀请失败' });
  }

  /** Before the list has come again: until then, a second tap would invite them twice. */
  private markInvited(userIds: string[]): void {
    // Changes the loaded records in place, so the getters move these doctors from noJoinedList to
    // memberList at their next reading. Doctors found by search are not in the list yet and only
    // appear once it is fetched again. After a failed request nothing is marked, as tap runs on a
    // reply only.
    const invited = this.doctors.value?.filter(({ userId }) => userIds.includes(String(userId))) ?? [];
    for (const doctor of invited) doctor.state = MdtDoctorState.Invited;
  }

  setting_temp_secretary({ userId }: ListedDoctor): Promise<void> {
    return this.changeSecretary('transferTempSecretary', userId, { success: '设置成功', refused: '设置失败' });
  }

  cancel_temp_secretary({ userId }: ListedDoctor): Promise<void> {
    return this.changeSecretary('cancelTempSecretary', userId, { success: '取消成功', refused: '取消失败' });
  }

  private changeSecretary(
    operation: 'transferTempSecretary' | 'cancelTempSecretary',
    userId: Id,
    texts: UnderLoadingOptions,
  ): Promise<void> {
    const change = () => this.mdtServerApis[operation](String(userId), this.roomInfo!.patientInfoId);
    return this.changeDoctors(change, { ...texts, to: userId, onlySets: true });
  }

  private async changeDoctors(change: () => Observable<unknown>, texts: UnderLoadingOptions): Promise<void> {
    // A change that did not succeed leaves the list as it is, without another request.
    if (await this.underLoading(change, { ...texts, overlay: false })) await this.doctors.refresh();
  }

  private findPatientInfoDetail(): Observable<ListedDoctor[]> {
    return this.mdtServerApis.findPatientInfoDetail(this.roomInfo!.patientInfoId).pipe(
      map((detail) => {
        // An empty list passes as a valid result. Only a missing one throws, which makes the load
        // fail with this message instead of showing a consultation without doctors.
        if (detail?.patientDoctorList) return detail.patientDoctorList;
        throw new Refusal({ msg: '找不到成员列表' });
      }),
    );
  }
}
