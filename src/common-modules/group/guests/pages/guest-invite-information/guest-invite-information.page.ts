/*
 * Lets an invited doctor join a community from a web address. The community, the role and the
 * role's name come from the route, not from the app's navigation parameters. Entering loads the
 * community's details; `sendCode` asks the server for a code, and `accept` sends phone, code and
 * both ids together. `isAccept` turns true once joining has succeeded.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { JoinByPhoneComponent, type PhoneProof } from '@shared/forms/join-by-phone.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import { GuestServer } from '../../guest.server';

/** Where the link of a guest invitation leads: the doctor, who may not have the app, accepts with the phone number. */
@Component({
  selector: 'guest-invite-information-page',
  imports: [AppSharedModule, JoinByPhoneComponent],
  templateUrl: './guest-invite-information.page.html',
})
export class GuestInviteInformationPage implements ViewWillEnter {
  readonly groupServer = inject(GroupServer);
  readonly guestServer = inject(GuestServer);
  private readonly underLoading = underLoading();

  /**
   * A snapshot, read once at construction: later changes of the route's parameters would not reach
   * these fields.
   */
  private readonly params = inject(ActivatedRoute).snapshot.params;
  readonly expertCircleId: string = this.params['expertCircleId'];
  readonly roleId: string = this.params['roleId'];
  readonly roleName: string = this.params['roleName'];

  readonly circleInfo = loaded(
    () => this.groupServer.getCircleDetail(this.expertCircleId).pipe(map(({ data }) => data)),
    { failure: '服务器出错啦~~' },
  );
  isAccept = false;

  ionViewWillEnter(): void {
    void this.circleInfo.refresh();
  }

  /**
   * An arrow function held in a field, so it keeps its `this` when handed on as a value. The
   * server takes the phone as text, hence `String`.
   */
  readonly sendCode = (phone: number) => this.guestServer.sendVerificationCodeByPhone(String(phone));

  async accept({ phone, verificationCode }: PhoneProof): Promise<void> {
    const { roleId: circleDoctorRoleId, expertCircleId: circleId } = this;
    // The phone is turned into text just as in `sendCode`, so the code is checked against the same
    // form of the number.
    const acceptance = { circleDoctorRoleId, circleId, phone: String(phone), verificationCode };
    const join = () => this.guestServer.joinAssistant(acceptance);
    const texts = { success: '加入成功', failure: '服务器出错啦~~', onlySets: true };
    // A falsy result leaves `isAccept` false, and `accept` can be called again.
    if (await this.underLoading(join, texts)) this.isAccept = true;
  }
}
