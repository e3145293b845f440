/*
 * Shows a team, its doctors by role and the actions open to the viewer. All of it is drawn from
 * one reply, loaded at each entry, and the getters turn its role and state codes into answers for
 * the template. Changes go to the server first or are taken back if they fail; leaving or deleting
 * the team also closes the page. The remaining methods open other pages with parts of the loaded
 * data.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { MdtDoctorState, MdtRoleType } from '../../mdt-codes';
import { MdtAnswer } from '../../mdt-notice';
import type { MdtGroupDoctor } from '../../mdt-team';
import { MdtServerApis } from '../../mdt.server';

const { Member, Secretary, Leader } = MdtRoleType;

/** A team with its doctors, and what the viewer can do there. */
@Component({
  selector: 'team-detail-page',
  imports: [AppSharedModule],
  templateUrl: './team-detail.page.html',
  styleUrl: './team-detail.page.css',
})
export class TeamDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly underLoading = underLoading();

  /**
   * The page cannot be opened without parameters. In the invitation below the text '0' is kept, as
   * it is not empty, while the number 0 looks the same as no invitation.
   */
  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/team-detail'>()!;
  /** Only of somebody who has followed an invitation link: 0 as a member, 1 as a secretary. */
  readonly inviteType = this.params.inviteType || 0;

  readonly info = loaded(() => this.mdtServerApis.getMdtGroupInfo({ mdtGroupId: this.params.mdtGroupId }));
  /** Members by now, who also keep their places among the secretaries as long as the page stands. */
  readonly dismissed = new WeakSet<MdtGroupDoctor>();
  readonly sections = [
    { role: Leader, title: '组长' },
    { role: Secretary, title: '秘书' },
    { role: Member, title: '成员' },
  ];

  ionViewWillEnter(): void {
    void this.info.refresh();
  }

  get groupContentInfo() {
    return this.info.value?.groupContentInfo;
  }

  /**
   * Empty until the reply is there, so the sections can be drawn before it.
   */
  get groupDoctorInfo(): MdtGroupDoctor[] {
    return this.info.value?.groupDoctorInfo ?? [];
  }

  get isLeader(): boolean {
    return isCode(this.info.value?.userLoginRoleType, Leader);
  }

  /** Belongs to the team without leading it. */
  get isMember(): boolean {
    // The code 0 is a real role, a member, and must not be taken for a missing one. A doctor
    // outside, with '3', is neither this nor the leader.
    return isCode(this.info.value?.userLoginRoleType, Member, Secretary);
  }

  get isInvited(): boolean {
    return isCode(this.info.value?.userLoginState, MdtDoctorState.Invited);
  }

  get isOnline(): boolean {
    return isCode(this.groupContentInfo?.online, 1);
  }

  /**
   * The set knows doctors by object, not by id. A secretary who was just dismissed has the
   * member's role and is found in both sections; an object from a later reply is found by its role
   * alone.
   */
  doctorsIn(role: MdtRoleType): MdtGroupDoctor[] {
    return this.groupDoctorInfo.filter(
      (doctor) => isCode(doctor.userRoleType, role) || (role === Secretary && this.dismissed.has(doctor)),
    );
  }

  /** Shows what the server holds where it has not taken the change. */
  async updateGroupState(type: number): Promise<void> {
    const group = this.groupContentInfo!;
    const { id: groupId, online } = group;
    // Set before the request, so the switch shows the new state at once. With online 1 and type 2
    // it shows 2, and a refusal brings back 1 before the team is loaded again.
    group.online = type;
    const change = () => this.mdtServerApis.changeEnableForMdtGroup({ groupId, type });
    if (await this.underLoading(change, { success: '状态已更新', failure: '服务器出错啦~~', onlySets: true })) return;
    // Put back before the reload, so the old state also stands if the reload fails.
    group.online = online;
    await this.info.refresh();
  }

  updateGroup(): void {
    void this.appNavCtrl.push('multi-disciplinary-team/create-team', { groupInfo: this.groupContentInfo });
  }

  routerProportion(): void {
    void this.appNavCtrl.push('multi-disciplinary-team/mdt-member-proportion', { items: this.groupDoctorInfo });
  }

  routerMemberList(): void {
    const userLoginRoleType = this.info.value?.userLoginRoleType;
    void this.appNavCtrl.push('multi-disciplinary-team/mdt-member-list', {
      memberList: this.groupDoctorInfo,
      userLoginRoleType,
    });
  }

  /**
   * The role is that of the doctor to be invited, and has nothing to do with the invitation the
   * viewer came by.
   */
  routeInviteMember(inviteType: MdtRoleType): void {
    void this.appNavCtrl.push('multi-disciplinary-team/mdt-invite-member', {
      groupInfo: this.groupContentInfo,
      inviteType,
    });
  }

  /**
   * Hands on the viewer's own invitation, with 0 in place of a missing role.
   */
  routerWechatGrop(): void {
    void this.appNavCtrl.push('multi-disciplinary-team/member-wechat-inform', {
      groupId: this.params.mdtGroupId,
      inviteType: this.inviteType,
    });
  }

  joinGroup(): Promise<void> {
    return this.answer(MdtAnswer.Agree, { success: '加入成功', refused: '加入失败' });
  }

  async refuseGroup(): Promise<void> {
    // Without a yes nothing is sent.
    if (!(await this.alertUtils.confirm({ message: '确定拒绝加入团队吗' }))) return;
    await this.answer(MdtAnswer.Refuse, { success: '已拒绝', refused: '操作失败' });
  }

  async deleteGroup(): Promise<void> {
    if (!(await this.alertUtils.confirm({ message: '确定删除团队吗' }))) return;
    const texts = { success: '删除成功', failure: '服务器出错啦~~', overlay: false, onlySets: true };
    // The page closes only after a success, as there is no team left to show; otherwise it stays
    // as it was.
    if (await this.underLoading(() => this.mdtServerApis.delMdtGroup(this.groupId), texts)) this.appNavCtrl.pop();
  }

  async outGroup(): Promise<void> {
    const texts = { success: '退出成功', refused: '退出失败', failure: '服务器出错啦~~', onlySets: true };
    if (await this.underLoading(() => this.mdtServerApis.outGroup(this.groupId), texts)) this.appNavCtrl.pop();
  }

  async cancelSecretary(doctor: MdtGroupDoctor): Promise<void> {
    const secretary = { mdtGroupId: this.groupId, doctorUserId: doctor.userId };
    const texts = { success: '已取消秘书', refused: '取消失败', failure: '服务器出错啦~~', onlySets: true };
    const done = await this.underLoading(() => this.mdtServerApis.cancelSecretarialIdentity(secretary), texts);
    if (!done) return;
    // Changed only once the server has agreed. The object in the list is changed in place, so the
    // sections follow without a reload.
    doctor.userRoleType = Member;
    this.dismissed.add(doctor);
  }

  /**
   * Needs the loaded team, so the actions that use it must not run before the reply is there.
   */
  private get groupId(): Id {
    return this.groupContentInfo!.id;
  }

  /**
   * Both answers to an invitation take this way; they differ in the type sent and in the texts for
   * success and refusal.
   */
  private async answer(type: MdtAnswer, texts: { success: string; refused: string }): Promise<void> {
    const answer = { mdtGroupId: this.groupId, type };
    const options = { ...texts, failure: '服务器出错啦~~~', onlySets: true };
    await this.underLoading(() => this.mdtServerApis.joinGroupOrNot(answer), options);
  }
}
