import { type Id, isDone, isNotRefused } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { MemberApis } from '../members/member.apis';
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

/** The part of `GroupServer` about a community's guest doctors, invitations and income. */
export abstract class GuestApis extends MemberApis {
  /** The doctors of a community; `identity` 1 finds the owner. */
  getAssistantList(query: AssistantQuery) {
    return this.circle<{ list?: Assistant[] | null }>('getAssistantList', query);
  }

  doctorRoleList() {
    return this.circle<{ list?: GuestRole[] | null }>('doctorRoleList');
  }

  /** Gives a guest another role, and its name back. */
  updateAssistant(guest: { assistantUserId: Id; circleDoctorRoleId: Id; circleId: Id }) {
    return this.circle<{ roleType: string }>('updateAssistant', guest);
  }

  delAssistant(guest: { assistantUserId: Id; circleId: Id }) {
    return this.circle('delAssistant', guest);
  }

  /** Doctors of the platform by name, department or hospital. */
  queryDoctorList(query: PageRequest & { keyword?: string }) {
    return this.circle<{ list?: FoundDoctor[] | null }>('queryDoctorList', query);
  }

  inviteAssistant(invitation: GuestInvitation) {
    return this.circleOutcome('inviteAssistant', invitation);
  }

  /** Makes a doctor a guest: the one who is logged in, or the one whom the phone number belongs to. */
  joinAssistant(acceptance: GuestAcceptance) {
    return this.circleOutcome('joinAssistant', acceptance, acceptance.phone ? isDone : isNotRefused);
  }

  /** The reply says that a code is on its way, and never which one. */
  sendVerificationCodeByPhone(phone: string) {
    return this.reply('PUT', 'h', 'message/sendVerificationCodeByPhone', { phone });
  }

  updateInvitedMsgRead() {
    return this.circle('updateInvitedMsgRead');
  }

  toInviteJoin(community: { expertCircleId?: Id }) {
    return this.circle<CircleInvitation>('toInviteJoin', community);
  }

  shareSocialCircleQRCode(socialCircleId: Id) {
    return this.circle<SocialCircleInvitation>('shareSocialCircleQRCode', { socialCircleId });
  }

  qaMoneyFlow(query: MoneyFlowQuery) {
    return this.circle<MoneyFlow>('qaMoneyFlow', query);
  }
}
