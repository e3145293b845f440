/*
 * Manages who belongs to a team: searching for doctors, inviting them, joining by notification or
 * by phone code, leaving, and changing roles and fee weights. An invited doctor already has a
 * place in the team, marked isInvited, and accepting removes that mark. Changes reserved to the
 * leader start with ledTeam, which refuses everybody else. The handlers edit the team's doctors in
 * place and keep one leader throughout, since leaderOf relies on finding one.
 */
import { MdtRoleType } from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import { MdtAnswer } from '../../src/common-modules/multi-disciplinary-team/mdt-notice';
import type {
  MdtDoctorQuery,
  MdtFoundDoctor,
  MdtWechatJoin,
} from '../../src/common-modules/multi-disciplinary-team/mdt-team';
import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import { isCode } from '../../src/core/http/codes';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { Refusal, answersFor, openOperation, operation, pageOf, required } from '../framework/operation';
import { notify } from '../notifications';
import { doctorsBy, findAccount } from '../people/accounts';
import { checkCode, sendCode } from '../people/login';
import { type Team, type TeamDoctor, ledTeam, teamPlaceOf, teamOf } from './records';

const answer = answersFor<MdtServerApis>();

/** In which role a doctor is invited. Nobody is invited to lead. */
function invitedRole(inviteType: Id): MdtRoleType {
  // The code may come as text, so it is converted to a number before it is stored as a role.
  // Leader is refused here; leadership changes hands only through transferRoleType.
  if (isCode(inviteType, MdtRoleType.Member, MdtRoleType.Secretary)) return Number(inviteType);
  throw new Refusal('邀请类型不正确');
}

function memberOf(team: Team, userId: Id): TeamDoctor {
  // An open invitation counts as a place too, so invited doctors can be removed or given a weight.
  // Callers that need a doctor who has joined must check isInvited themselves.
  const place = teamPlaceOf(team, userId);
  if (!place) throw new Refusal('该医生不在团队中');
  return place;
}

/**
 * Finds the place by identity, so it must be the very object held in this team's list. For an
 * object that is not there, indexOf gives -1 and splice would take out the last doctor.
 */
const remove = ({ doctors }: Team, place: TeamDoctor) => void doctors.splice(doctors.indexOf(place), 1);

/** Who belongs to a team, in which role, and what it brings. */
export const teamDoctorOperations = [
  operation<MdtDoctorQuery, { doctorInfo: MdtFoundDoctor[] }>(
    'POST',
    'g',
    'mdtGroupDoctor/searchDoctorForMdt',
    (query, { world, account }) => {
      // It gives the doctors' own phone numbers.
      if (account.roleType === UserRoleType.Patient) throw new Refusal('只有医生可以邀请成员');
      // Only these fields of the account leave the server, and paging is applied to the doctors
      // found by name.
      return {
        doctorInfo: pageOf(doctorsBy(world, query.queryName), query).map((doctor) => ({
          doctorId: doctor.userId,
          doctorName: doctor.name,
          doctorPhoto: doctor.faceUrl,
          departmentName: doctor.departmentValue,
          hospitalName: doctor.hospitalValue,
          doctorPhone: doctor.phone,
        })),
      };
    },
  ),

  answer('inviteDoctorForMdtByJpush', 'POST', 'g', 'mdtGroupDoctor/', (invitation, { world, account }) => {
    const team = ledTeam(world, required(invitation, 'mdtGroupId'), account);
    const role = invitedRole(required(invitation, 'inviteType'));
    const doctorId = required(invitation, 'doctorId');
    // Ids may be numbers or text, so both sides are compared as text.
    const doctor = doctorsBy(world).find(({ userId }) => String(userId) === String(doctorId));
    if (!doctor) return { success: false, msg: '该用户不是平台的医生' };
    const place = teamPlaceOf(team, doctor.userId);
    // Only a doctor who has joined is turned away; an open invitation may be sent again.
    if (place && !place.isInvited) return { success: false, msg: '该医生已在团队中' };

    // A repeated invitation updates the role and notifies again, but adds no second place and
    // leaves the weight alone. A new place starts with weight 0 until the leader sets one.
    if (place) place.role = role;
    else team.doctors.push({ userId: doctor.userId, role, isInvited: true, proportion: 0 });
    const extras = {
      jpushType: '5',
      mdtGroupId: String(team.id),
      mdtGroupName: team.name,
      doctorName: account.name,
      inviteType: String(role),
    };
    notify(world, doctor.userId, extras, `${account.name}医生邀请您加入${team.name}多学科会诊工作组`);
    return { success: true };
  }),

  answer('joinGroupOrNot', 'POST', 'g', 'mdtGroupDoctor/', (answer, { world, account }) => {
    // Inside this handler, answer is the doctor's reply and hides the helper of the same name.
    const team = teamOf(world, required(answer, 'mdtGroupId'));
    const place = teamPlaceOf(team, account.userId);
    // Covers both a withdrawn invitation, where no place is left, and one that was accepted
    // before.
    if (!place?.isInvited) return { code: -1, msg: '该邀请已失效' };
    // Any reply other than Agree declines and removes the place, so the leader can invite the
    // doctor afresh.
    if (required(answer, 'type') === MdtAnswer.Agree) delete place.isInvited;
    else remove(team, place);
    return { code: 0 };
  }),

  openOperation<{ phone: Id }, MdtServerApis['sendVerificationAnon']>(
    'PUT',
    'g',
    'message/sendVerificationAnon',
    (params, call) => {
      const { msg } = sendCode(call, required(params, 'phone'));
      // A message from sendCode means that no code went out, and it is passed on as a refusal.
      if (msg) throw new Refusal(msg);
      return {};
    },
  ),

  openOperation<MdtWechatJoin, MdtServerApis['joinGroupByWechatInvite']>(
    'POST',
    'g',
    'mdtGroupDoctor/joinGroup',
    (form, call) => {
      const phone = required(form, 'phone');
      const team = teamOf(call.world, required(form, 'mdtGroupId'));
      const role = invitedRole(required(form, 'roleType'));
      // The code is checked before the account is looked up and before the team is touched.
      checkCode(call, phone, required(form, 'verificationCode'));
      const doctor = findAccount(call.world, (account) => account.phone === String(phone));
      if (doctor?.roleType !== UserRoleType.Doctor) return { code: -1, msg: '该手机号不是平台医生的注册手机号' };
      const place = teamPlaceOf(team, doctor.userId);
      if (place && !place.isInvited) return { code: -1, msg: '您已在该团队中' };

      // An open invitation gives way to a full place with the role from this form, and its weight
      // is carried over. Doctor 2001, invited to team 801 with weight 2, joins with 2; a doctor
      // without an invitation starts at 0.
      if (place) remove(team, place);
      team.doctors.push({ userId: doctor.userId, role, proportion: place?.proportion ?? 0 });
      return { code: 0 };
    },
  ),

  answer('outGroup', 'POST', 'g', 'mdtGroupDoctor/', (params, { world, account }) => {
    const team = teamOf(world, required(params, 'mdtGroupId'));
    const place = memberOf(team, account.userId);
    // The leader has to hand over first, or the team would be left without one.
    if (place.role === MdtRoleType.Leader) return { code: -1, msg: '请先转让组长' };
    remove(team, place);
    return { code: 0 };
  }),

  answer('deleteGroupDoctor', 'POST', 'g', 'mdtGroupDoctor/', (params, { world, account }) => {
    const team = ledTeam(world, required(params, 'mdtGroupId'), account);
    // All ids are resolved and checked for the leader before the first removal, so a refusal
    // leaves the team whole.
    const places = required(params, 'doctorIds')
      .split(',')
      .map((userId) => memberOf(team, userId));
    if (places.some(({ role }) => role === MdtRoleType.Leader)) throw new Refusal('不能删除组长');
    places.forEach((place) => remove(team, place));
  }),

  answer('transferRoleType', 'POST', 'g', 'mdtGroupDoctor/', (transfer, { world, account }) => {
    const team = ledTeam(world, required(transfer, 'mdtGroupId'), account);
    const places = transfer.doctorIdList.map((userId) => memberOf(team, userId));
    const own = memberOf(team, account.userId);
    // The leader may not be among the chosen, since becoming a secretary would leave the team
    // without a leader.
    if (places.includes(own)) return { success: false, msg: '请选择其他成员' };
    if (isCode(required(transfer, 'type'), MdtRoleType.Secretary)) {
      // Several doctors can be made secretaries in one call, whereas the handover below takes
      // exactly one.
      places.forEach((place) => (place.role = MdtRoleType.Secretary));
      return { success: true };
    }
    if (places.length !== 1) return { success: false, msg: '组长只能有一位' };
    // An invited doctor may still decline, which would remove the team's only leader.
    if (places[0].isInvited) return { success: false, msg: '该医生还没有加入团队' };
    // Both roles change together, so there is one leader before and after. If 2001 hands team 802
    // to 2002, then 2002 is Leader and 2001 is Member; their weights stay 3 and 2.5.
    places[0].role = MdtRoleType.Leader;
    own.role = MdtRoleType.Member;
    return { success: true };
  }),

  answer('cancelSecretarialIdentity', 'POST', 'g', 'mdtGroupDoctor/', (params, { world, account }) => {
    const place = memberOf(ledTeam(world, required(params, 'mdtGroupId'), account), required(params, 'doctorUserId'));
    if (place.role !== MdtRoleType.Secretary) return { code: -1, msg: '该医生不是秘书' };
    place.role = MdtRoleType.Member;
    return { code: 0 };
  }),

  answer('updateProportion', 'POST', 'g', 'mdtGroupDoctor/', (shares, { world, account }) => {
    const team = ledTeam(world, required(shares, 'mdtGroupId'), account);
    // All of them or none. A field that was emptied stands for nothing.
    const changes = required(shares, 'doctorList')
      .flatMap(Object.entries)
      .map(([userId, weight]) => {
        const proportion = Number(weight ?? 0);
        // Written as a negation so that NaN, from text that is no number, is refused along with
        // negative weights. The second test allows one decimal: 2.5 comes back from rounding as
        // 2.5, but 2.55 comes back as 2.6 and is refused.
        if (!(proportion >= 0) || Math.round(proportion * 10) / 10 !== proportion) throw new Refusal('分成比例不正确');
        return { place: memberOf(team, userId), proportion };
      });
    // Runs only after every entry has passed, which is what makes the change all or nothing.
    // Doctors who are not in the list keep their weight.
    changes.forEach(({ place, proportion }) => (place.proportion = proportion));
  }),
];
