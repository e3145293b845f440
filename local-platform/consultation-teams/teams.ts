/*
 * Answers requests about consultation teams: counting and listing one's own, creating, changing,
 * showing, switching on or off, and deleting them. The records live in the world and are changed
 * in place, while groupOf and doctorOf build the replies from them, adding names from the accounts
 * and the dictionary. A doctor's place in a team decides what they see, and changes to an existing
 * team go through ledTeam first. Visitors without a login get the groupOf part alone.
 */
import { MdtDoctorState, MdtRoleType } from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type { MdtGroup, MdtGroupDoctor } from '../../src/common-modules/multi-disciplinary-team/mdt-team';
import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { toCents, toYuan } from '../../src/core/payment/money';
import { workplaceNames } from '../dictionary/hospitals';
import { answersFor, openOperation, pageOf, required } from '../framework/operation';
import type { World } from '../framework/world';
import { accountOf } from '../people/accounts';
import { listOf } from './consultations';
import {
  type Team,
  type TeamDoctor,
  consultations,
  isMember,
  leaderOf,
  ledTeam,
  teamPlaceOf,
  teamOf,
  teams,
} from './records';

const answer = answersFor<MdtServerApis>();

/** What everybody may know of a team. */
function groupOf(world: World, team: Team): MdtGroup {
  const { id, name, imgUrl, departmentId, price, summary, isOnline } = team;
  const departmentValue = workplaceNames.department(departmentId);
  const leaderName = accountOf(world, leaderOf(team).userId).name;
  return { id, name, imgUrl, departmentId, departmentValue, price, summary, online: isOnline ? 1 : 2, leaderName };
}

/** A doctor's standing in a team, in the codes of a doctor's answer to a consultation. */
const stateIn = ({ isInvited }: TeamDoctor) => String(isInvited ? MdtDoctorState.Invited : MdtDoctorState.Joined);

/**
 * A team stores little more than userId, role and proportion for a doctor; name, picture and
 * workplace come from the account, so they need no update here when a profile changes.
 */
function doctorOf(world: World, { id: mdtGroupId }: Team, doctor: TeamDoctor): MdtGroupDoctor {
  const { userId, role, proportion } = doctor;
  const { name, faceUrl, departmentValue, hospitalValue } = accountOf(world, userId);
  return {
    userId,
    userName: name,
    userFaceUrl: faceUrl,
    userRoleType: String(role),
    userDepartment: departmentValue,
    userHospital: hospitalValue,
    proportion,
    mdtGroupId,
    state: stateIn(doctor),
  };
}

/** How many of a team's consultations wait for the doctor. */
const toDoOf = (world: World, { id }: Team, userId: number) =>
  consultations(world).filter((consultation) => {
    const place = teamPlaceOf(consultation, userId);
    // The place is tested first because listOf needs one; a consultation in which the doctor has
    // no place is not counted.
    return place && consultation.teamId === id && listOf(consultation, place) === '1';
  }).length;

/** What a team is, and which there are. */
export const teamOperations = [
  answer('getMyMdtGroupNum', 'POST', 'g', 'mdtGroup/', (_params, { world, account }) => ({
    groupNum: teams(world).filter((team) => isMember(team, account)).length,
  })),

  answer('getMyMdtGroupList', 'POST', 'g', 'mdtGroup/', (query, { world, account: { userId } }) => {
    // The text "2" and the number 2 both ask for the teams one leads; any other value asks for
    // those where one has a different role.
    const asksForLed = String(required(query, 'roleType')) === '2';
    const own = teams(world).flatMap((team) => {
      const place = teamPlaceOf(team, userId);
      // An empty array drops the team, and a single pair keeps it together with the place already
      // found. Whoever leads team A and merely belongs to B gets A for "2" and B otherwise.
      return place && (place.role === MdtRoleType.Leader) === asksForLed ? [{ team, place }] : [];
    });
    return pageOf(own, query).map(({ team, place }) => {
      const { id: groupId, name: groupName, imgUrl: groupUrl, leaderName } = groupOf(world, team);
      const roleType = String(place.role);
      const toDo = toDoOf(world, team, userId);
      // Invited doctors stand in the same array as those who have joined, so they count too.
      const groupUserNum = team.doctors.length;
      return { groupId, groupName, groupUrl, leaderName, groupUserNum, toDo, roleType, state: stateIn(place) };
    });
  }),

  answer('createMdtGroup', 'POST', 'g', 'mdtGroup/', (form, { world, account }) => {
    const { groupId, imgUrl = '', summary = '' } = form;
    const name = required(form, 'name');
    const departmentId = Number(required(form, 'departmentId'));
    const cents = toCents(required(form, 'price'));
    if (account.roleType !== UserRoleType.Doctor) return { code: -1, msg: '只有医生可以创建团队' };
    // The price is compared in cents and turned back into yuan for the record. Both refusals come
    // before anything is written, so a refused form changes nothing.
    if (cents < 0) return { code: -1, msg: '团队费用不能小于0' };
    // These replace the old settings as a whole: an edit that leaves out imgUrl or summary sets it
    // to an empty text.
    const settings = { name, departmentId, price: toYuan(cents), imgUrl, summary };
    if (groupId) {
      // Only the settings are overwritten; id, isOnline and the doctors stay as they were.
      Object.assign(ledTeam(world, groupId, account), settings);
    } else {
      const leader = { userId: account.userId, role: MdtRoleType.Leader, proportion: 1 };
      // A new team goes to the front of the list and is online at once. Its founder is the only
      // member and has no isInvited, so stateIn reports them as joined.
      teams(world).unshift({ id: world.newId(), ...settings, isOnline: true, doctors: [leader] });
    }
    return { code: 0 };
  }),

  answer('getMdtGroupInfo', 'POST', 'g', 'mdtGroup/', (params, { world, account }) => {
    const team = teamOf(world, required(params, 'mdtGroupId'));
    // Undefined for somebody outside the team: they get the Outside role, no state, and no
    // proportions, neither their own nor those of the members.
    const place = teamPlaceOf(team, account.userId);
    return {
      groupContentInfo: groupOf(world, team),
      groupDoctorInfo: team.doctors
        .map((doctor) => doctorOf(world, team, doctor))
        // How they share the fees is for themselves to know.
        .map((doctor) => (place ? doctor : { ...doctor, proportion: undefined })),
      userLoginRoleType: String(place?.role ?? MdtRoleType.Outside),
      userLoginProportion: place?.proportion,
      userLoginState: place && stateIn(place),
    };
  }),

  openOperation<{ mdtGroupId: Id }, MdtServerApis['getMdtGroupInfoByNotLogin']>(
    'POST',
    'g',
    'mdtGroup/getMdtGroupInfoAnon',
    (params, { world }) => ({ groupContentInfo: groupOf(world, teamOf(world, required(params, 'mdtGroupId'))) }),
  ),

  answer('changeEnableForMdtGroup', 'POST', 'g', 'mdtGroup/', (change, { world, account }) => {
    // Every type other than "1" takes the team offline, which groupOf then reports as 2.
    ledTeam(world, required(change, 'groupId'), account).isOnline = String(required(change, 'type')) === '1';
    return { success: true };
  }),

  // Who has taken part in a consultation can still read it, and by whom it was held.
  answer('delMdtGroup', 'DELETE', 'g', 'mdtGroup/', (params, { world, account }) => {
    const team = ledTeam(world, required(params, 'groupId'), account);
    const isInUse = consultations(world).some(({ teamId }) => teamId === team.id);
    if (isInUse) return { code: -1, msg: '该团队已有会诊，不能删除' };
    // This relies on ledTeam returning the very object that is in the list. For a copy indexOf
    // would give -1, and splice would remove the last team instead.
    teams(world).splice(teams(world).indexOf(team), 1);
    return { code: 0 };
  }),
];
