/*
 * Answers requests about the guest doctors of a community: who they are, their roles, invitations,
 * the cards behind the QR codes, and what answered questions have earned. The handlers that change
 * guests or show income get the community through ownCommunity, while the listing and the cards
 * use communityOf. Guests live in the community's own guests array, which role changes and
 * removals alter directly. An invitation adds nobody to that array: it sends a notice, and the
 * doctor enters through joinAssistant in joining.ts. Removing a guest also touches the
 * conversations, since a talk can be assigned to that doctor.
 */
import { CircleIdentity } from '../../src/common-modules/group/communities/community';
import type { GuestServer } from '../../src/common-modules/group/guests/guest.server';
import type { Assistant } from '../../src/common-modules/group/guests/guest';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { Refusal, answersFor, findOrRefuse, openOperation, pageOf } from '../framework/operation';
import { MANAGEMENT_SHARE } from '../money';
import { notify } from '../notifications';
import { accountOf, doctorsBy, findAccount, worksAt } from '../people/accounts';
import { sendCode } from '../people/login';
import { communitiesOwnedBy, ownCommunity } from '../people/rights';
import { type Community, communityOf, guestRoles, isDoctorOf } from './records/communities';
import { talks } from './records/conversations';
import { circleOf } from '../social/records/circles';

const answer = answersFor<GuestServer>();

/** A code to look at. Nothing outside this machine could open the address that a real one holds. */
const qrcodeUrl = '/api/i/demo/qr-code.svg';

/**
 * Hands back the stored guest record itself, which the callers depend on: updateAssistant writes
 * the new role into it, and delAssistant picks it out of the array by identity.
 */
const guestOf = ({ guests }: Community, doctorUserId: number | string) =>
  findOrRefuse(guests, { doctorUserId }, '该医生不是嘉宾');

const roleOf = (id: number | string) => findOrRefuse(guestRoles, { id }, '请选择嘉宾角色');

/** Guest doctors, invitations and income. */
export const guestOperations = [
  answer('doctorRoleList', 'POST', 'g', 'circle/', () => ({ list: guestRoles })),

  // The owner comes first, also where only the guests are asked for: their list shows who leads.
  answer('getAssistantList', 'POST', 'g', 'circle/', (query, { world }) => {
    const { ownerId, guests } = communityOf(world, query.circleId);
    // The empty default covers the owner, for whom no role is passed, and a guest whose role isn't
    // found.
    const doctorOf = (userId: number, identity: CircleIdentity, roleType = ''): Assistant => {
      const { name, faceUrl } = accountOf(world, userId);
      return { doctorUserId: userId, doctorName: name, faceUrl, identity, roleType };
    };
    const all = [
      doctorOf(ownerId, CircleIdentity.Owner),
      ...guests.map(({ doctorUserId, roleId }) => {
        // A plain find instead of roleOf, because joinAssistant stores the role id without looking
        // it up. An unknown id leaves the role blank here, where roleOf would refuse the whole
        // list.
        const role = guestRoles.find(({ id }) => id === roleId);
        return doctorOf(doctorUserId, CircleIdentity.Guest, role?.roleName);
      }),
    ];
    // Cutting to one entry works because the owner was put first. A missing identity becomes NaN,
    // matches nothing and so gives the owner and the guests together.
    const sought = Number(query.identity) === CircleIdentity.Owner ? all.slice(0, 1) : all;
    return {
      list: pageOf(
        sought.filter(({ doctorUserId }) => worksAt(accountOf(world, doctorUserId), query.keyword)),
        query,
      ),
    };
  }),

  answer('updateAssistant', 'POST', 'g', 'circle/', ({ circleId, assistantUserId, circleDoctorRoleId }, call) => {
    // Resolved before the guest is looked up, so an unknown role is refused while nothing has
    // changed yet.
    const role = roleOf(circleDoctorRoleId);
    guestOf(ownCommunity(call, circleId), assistantUserId).roleId = role.id;
    return { roleType: role.roleName };
  }),

  answer('delAssistant', 'POST', 'g', 'circle/', ({ circleId, assistantUserId }, call) => {
    const community = ownCommunity(call, circleId);
    const guest = guestOf(community, assistantUserId);
    // Puts a new array in place of the old one. The removed record stays in the local variable,
    // because its doctorUserId is still needed to find the talks.
    community.guests = community.guests.filter((other) => other !== guest);
    // The owner is to answer what was handed to the guest.
    for (const talk of talks(call.world)) {
      // Compares with the stored expertCircleId, not with the id from the request, whose type may
      // differ. Talks that the same doctor has been assigned in other communities stay as they
      // are.
      if (talk.circleId !== community.expertCircleId || talk.assignedDoctorId !== guest.doctorUserId) continue;
      delete talk.assignedDoctorId;
      for (const entry of talk.entries) delete entry.currentDoctorName;
    }
  }),

  answer('queryDoctorList', 'POST', 'g', 'circle/', (query, { world }) => {
    return {
      list: pageOf(doctorsBy(world, query.keyword), query).map(
        ({ userId, name, faceUrl, departmentValue, hospitalValue }) => ({
          doctorUserId: userId,
          doctorName: name,
          faceUrl,
          departmentName: departmentValue,
          hospitalName: hospitalValue,
        }),
      ),
    };
  }),

  answer('inviteAssistant', 'POST', 'g', 'circle/', ({ circleId, circleDoctorRoleId, inviteUserId, phone }, call) => {
    const { world, account } = call;
    const community = ownCommunity(call, circleId);
    const { id, roleName } = roleOf(circleDoctorRoleId);
    // An inviteUserId takes precedence over the phone. Both sides become strings, so 12 and '12'
    // name the same account.
    const invited = findAccount(world, (found) =>
      inviteUserId ? String(found.userId) === String(inviteUserId) : found.phone === phone,
    );
    // Optional chaining lets one test cover both cases: no account found, and an account that
    // isn't a doctor's.
    if (invited?.roleType !== UserRoleType.Doctor) return { code: -1, msg: '该用户不是平台的医生' };
    if (isDoctorOf(community, invited.userId)) return { code: -1, msg: '该医生已在该智慧社区中' };
    const expertCircleId = String(community.expertCircleId);
    // Type '10' is what updateInvitedMsgRead in joining.ts looks for when it marks invitations as
    // read, so the two must stay the same. The community and role ids go along because
    // joinAssistant takes both as parameters.
    const extras = { jpushType: '10', circleId: expertCircleId, expertCircleId, circleDoctorRoleId: String(id) };
    notify(world, invited.userId, extras, `${account.name}医生邀请您成为“${community.name}”的嘉宾${roleName}`);
    return { code: 0 };
  }),

  openOperation<{ phone: string }, GuestServer['sendVerificationCodeByPhone']>(
    'PUT',
    'h',
    'message/sendVerificationCodeByPhone',
    ({ phone }, call) => {
      // sendCode reports a problem as a msg in its result; it has to be thrown here to reach the
      // caller as a refusal.
      const { msg } = sendCode(call, phone);
      if (msg) throw new Refusal(msg);
      return {};
    },
  ),

  answer('toInviteJoin', 'POST', 'g', 'circle/', ({ expertCircleId }, { world, account }) => {
    // Without an id, the first community that the caller owns stands in; the refusal below answers
    // a caller who owns none.
    const community = expertCircleId
      ? communityOf(world, expertCircleId)
      : communitiesOwnedBy(world, account.userId)[0];
    if (!community) throw new Refusal('您还没有创建智慧社区');
    // Read from the community's owner, not the caller, who may have asked for somebody else's
    // community.
    const { name, positionValue, hospitalValue, departmentValue } = accountOf(world, community.ownerId);
    const workplace = { positionValue, hospitalName: hospitalValue, departmentName: departmentValue };
    return { expertCircleName: community.name, expertName: name, ...workplace, qrcodeUrl };
  }),

  answer('shareSocialCircleQRCode', 'POST', 'g', 'circle/', ({ socialCircleId }, { world }) => {
    const { circleName } = circleOf(world, socialCircleId);
    return { socialCircleName: circleName, qrcodeUrl };
  }),

  // A question earns once it is answered. The totals follow the filter.
  answer('qaMoneyFlow', 'POST', 'g', 'circle/', (query, call) => {
    const { expertCircleId, ownerId } = ownCommunity(call, query.circleId);
    const earned = talks(call.world)
      .filter(({ circleId }) => circleId === expertCircleId)
      .flatMap(({ entries }) =>
        entries.flatMap(({ questionId, content = '', paid }) => {
          // Takes the first answer to a paid question, so a question of 50 with two answers gives
          // one row of 50. Unpaid or unanswered ones yield an empty array, which flatMap drops.
          // Entries are matched within their own talk.
          const answer = paid && entries.find((entry) => entry.type === 'answer' && entry.questionId === questionId);
          if (!answer) return [];
          // An answer that names no doctor is put down to the owner.
          const doctor = accountOf(call.world, answer.doctorUserId ?? ownerId).name;
          return [{ question: content, money: paid, doctor, time: String(answer.createTime) }];
        }),
      )
      .filter(({ doctor }) => doctor.includes(query.doctorName ?? ''))
      .filter(({ time }) => time.slice(0, 10) >= (query.startTime ?? ''))
      .filter(({ time }) => !query.endTime || time.slice(0, 10) <= query.endTime)
      .sort((one, other) => other.time.localeCompare(one.time));
    // Summed while money is still a number and before paging, so the totals are the same on
    // whichever page is asked for.
    const total = earned.reduce((sum, { money }) => sum + money, 0);
    const yuan = (sum: number) => sum.toFixed(2);
    // Rows are rounded one by one, but the total fee comes from the unrounded sum, so the two can
    // differ. Were the share 0.1, three rows of 0.04 would each show a fee of 0.00, and the total
    // 0.01.
    return {
      totalMoney: yuan(total),
      totalManagementExpense: yuan(total * MANAGEMENT_SHARE),
      list: pageOf(earned, query).map((row) => ({
        ...row,
        money: yuan(row.money),
        managementExpense: `${yuan(row.money * MANAGEMENT_SHARE)}（${MANAGEMENT_SHARE * 100}%）`,
      })),
    };
  }),
];
