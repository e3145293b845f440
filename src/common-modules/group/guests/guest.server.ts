import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isNotRefused, isCodeZero } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type {
  Assistant,
  AssistantQuery,
  CircleInvitation,
  FoundDoctor,
  GuestAcceptance,
  GuestInvitation,
  GuestRole,
  MoneyFlow,
  MoneyFlowQuery,
  SocialCircleInvitation,
} from './guest';

/** A community's guest doctors, invitations and income. */
@Injectable({ providedIn: 'root' })
export class GuestServer extends ServerApis {
  /** The doctors of a community; `identity` 1 finds the owner. */
  getAssistantList(query: AssistantQuery) {
    return this.reply<{ list?: Assistant[] | null }>('POST', 'g', 'circle/getAssistantList', query);
  }

  doctorRoleList() {
    return this.reply<{ list?: GuestRole[] | null }>('POST', 'g', 'circle/doctorRoleList');
  }

  /** Gives a guest another role, and its name back. */
  updateAssistant(guest: { assistantUserId: Id; circleDoctorRoleId: Id; circleId: Id }) {
    return this.reply<{ roleType: string }>('POST', 'g', 'circle/updateAssistant', guest);
  }

  delAssistant(guest: { assistantUserId: Id; circleId: Id }) {
    return this.reply('POST', 'g', 'circle/delAssistant', guest);
  }

  /** Doctors of the platform by name, department or hospital. */
  queryDoctorList(query: PageRequest & { keyword?: string }) {
    return this.reply<{ list?: FoundDoctor[] | null }>('POST', 'g', 'circle/queryDoctorList', query);
  }

  inviteAssistant(invitation: GuestInvitation) {
    return this.outcome('POST', 'g', 'circle/inviteAssistant', invitation, isCodeZero);
  }

  /** Makes a doctor a guest: the one who is logged in, or the one whom the phone number belongs to. */
  joinAssistant(acceptance: GuestAcceptance) {
    return this.outcome('POST', 'g', 'circle/joinAssistant', acceptance, acceptance.phone ? isCodeZero : isNotRefused);
  }

  /** The reply says that a code is on its way, and never which one. */
  sendVerificationCodeByPhone(phone: string) {
    return this.dataOrRefusal('PUT', 'h', 'message/sendVerificationCodeByPhone', { phone });
  }

  updateInvitedMsgRead() {
    return this.reply('POST', 'g', 'circle/updateInvitedMsgRead');
  }

  toInviteJoin(community: { expertCircleId?: Id }) {
    return this.reply<CircleInvitation>('POST', 'g', 'circle/toInviteJoin', community);
  }

  shareSocialCircleQRCode(socialCircleId: Id) {
    return this.reply<SocialCircleInvitation>('POST', 'g', 'circle/shareSocialCircleQRCode', { socialCircleId });
  }

  qaMoneyFlow(query: MoneyFlowQuery) {
    return this.reply<MoneyFlow>('POST', 'g', 'circle/qaMoneyFlow', query);
  }
}
