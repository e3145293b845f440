/*
 * Shows the team that an invitation names and lets the doctor join it with a phone number and a
 * code. The parameters give the team and the role, the form component asks sendCode for the code
 * and hands its proof to join(), and isAccept turns true once the server has taken the membership.
 * The team's data is loaded again at each entry.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { JoinByPhoneComponent, type PhoneProof } from '@shared/forms/join-by-phone.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { MdtRoleType } from '../../mdt-codes';
import { MdtServerApis } from '../../mdt.server';

/** Where the link of a team's invitation leads: the doctor, who may not be logged in here, joins with the phone number. */
@Component({
  selector: 'member-wechat-inform-page',
  imports: [AppSharedModule, JoinByPhoneComponent],
  templateUrl: './member-wechat-inform.page.html',
  styleUrl: './member-wechat-inform.page.css',
})
export class MemberWechatInformPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/member-wechat-inform'>()!;
  /**
   * A link can bring the role as text. The strict comparisons below need a number: '1' becomes 1,
   * while a missing role becomes NaN and is neither member nor secretary.
   */
  private readonly inviteType = Number(this.params.inviteType);
  readonly isMember = this.inviteType === MdtRoleType.Member;
  readonly isSecretary = this.inviteType === MdtRoleType.Secretary;

  readonly group = loaded(
    () => this.mdtServerApis.getMdtGroupInfoByNotLogin(this.params.groupId).pipe(map((data) => data?.groupContentInfo)),
    { failure: '服务器出错啦~~' },
  );
  /**
   * Set only after a successful join, so a refused or lost request leaves the form open for
   * another try.
   */
  isAccept = false;

  ionViewWillEnter(): void {
    void this.group.refresh();
  }

  /**
   * An arrow function in a field keeps its this when it is handed on as a value.
   */
  readonly sendCode = (phone: number) => this.mdtServerApis.sendVerificationAnon(phone);

  async join(proof: PhoneProof): Promise<void> {
    // The role is sent as the number made above, together with the fields of the proof.
    const form = { mdtGroupId: this.params.groupId, roleType: this.inviteType, ...proof };
    const texts = { success: '加入成功', failure: '服务器出错啦~~', overlay: false, onlySets: true };
    if (await this.underLoading(() => this.mdtServerApis.joinGroupByWechatInvite(form), texts)) this.isAccept = true;
  }
}
