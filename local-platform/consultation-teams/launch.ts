/*
 * Answers the requests by which a doctor finds or registers a patient, picks a team, launches a
 * consultation and settles who takes part. The launch stores a Consultation and replies with its
 * id, which the later calls send back as patientInfoId. Those later calls go through
 * directedConsultation first, then resolve every named doctor before they change anything. Teams,
 * consultations and created patients are shared records of the World, and the handlers change them
 * in place.
 */
import {
  MdtDoctorState,
  MdtPatientInfoState,
  MdtRoleType,
} from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type {
  MDTLaunchSubmitData,
  MdtLaunchDoctor,
  MdtPatient,
  MdtPatientForm,
} from '../../src/common-modules/multi-disciplinary-team/mdt-launch';
import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import { isCode } from '../../src/core/http/codes';
import type { Id, Outcome } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { now } from '../framework/days';
import { Refusal, answersFor, operation, pageOf, required } from '../framework/operation';
import type { World } from '../framework/world';
import { isOpenTo } from '../health-record/access';
import { findRecord } from '../health-record/record';
import { type Account, accountOf, findAccount } from '../people/accounts';
import { newAccount } from '../people/login';
import { askToConsultation, tellDoctor } from './news';
import { communityPatientsOf, createdPatients, isPatientOf, patientsCreatedBy } from './patients';
import {
  type Consultation,
  type ConsultationDoctor,
  type Team,
  consultationOf,
  consultations,
  isMember,
  leaderOf,
  teamPlaceOf,
  teamOf,
  teams,
} from './records';

const answer = answersFor<MdtServerApis>();

const { Member, Secretary, Leader } = MdtRoleType;
const { Invited, Joined, Refused } = MdtDoctorState;

/** By community, by name, or those whom the doctor has created. */
function patientsBy(type: string, world: World, { userId }: Account): { userId: number; expertCircleName?: string }[] {
  const created = patientsCreatedBy(world, userId).map((patientUserId) => ({ userId: patientUserId }));
  // Type '03' gives the created patients alone and '01' the community members alone; other values
  // give both together.
  if (type === '03') return created;
  const members = communityPatientsOf(world, userId);
  if (type === '01') return members;
  // A patient may be in several communities and also have been created by the doctor, so the Set
  // keeps one entry per id. Members 1006, 1006 with created 1006, 1014 become 1006, 1014. The
  // community name is dropped here, as one entry could not carry several.
  return [...new Set([...members, ...created].map((patient) => patient.userId))].map((id) => ({ userId: id }));
}

/** A consultation, for the doctors who decide who takes part: its leader, and whoever has launched it. */
function directedConsultation(world: World, id: Id, { userId }: Account): Consultation {
  const consultation = consultationOf(world, id);
  // The role comes from the consultation's own list of doctors, not from the team's, so handing
  // over the team with transferRoleType does not change who directs a consultation that exists
  // already.
  const directs = consultation.createdBy === userId || teamPlaceOf(consultation, userId)?.role === Leader;
  if (!directs) throw new Refusal('只有组长和发起人可以操作');
  return consultation;
}

/** Ids joined by ",", of doctors who belong to the consultation's team or take part already. */
function doctorsNamed(world: World, { teamId, doctors }: Consultation, ids: string) {
  // The whole list is resolved before the caller starts its loop, so a single unknown or foreign
  // id refuses the request with nothing changed.
  return ids.split(',').map((id) => {
    const { userId } = accountOf(world, id);
    if (!teamPlaceOf(teamOf(world, teamId), userId) && !teamPlaceOf({ doctors }, userId))
      throw new Refusal('该医生不在团队中');
    return userId;
  });
}

/** Whom an invitation names: by the user id, or by the phone number. Nobody is invited to lead. */
function invitedDoctor(world: World, team: Team, invited: MdtLaunchDoctor): ConsultationDoctor {
  const { userId, phone, roleType } = invited;
  // A user id takes precedence over the phone. The search by phone may find no account, and the
  // optional access below turns that into the same refusal as an account that is not a doctor's.
  const doctor = userId ? accountOf(world, userId) : findAccount(world, (account) => account.phone === String(phone));
  if (doctor?.roleType !== UserRoleType.Doctor) throw new Refusal('该用户不是平台的医生');
  // The role held in the team outweighs the one asked for: inviting 2004 for team 801 gives
  // Secretary even if the form says Member. For a doctor from outside the team, whatever is not
  // Secretary becomes Member.
  const role = teamPlaceOf(team, doctor.userId)?.role ?? (isCode(roleType, Secretary) ? Secretary : Member);
  return { userId: doctor.userId, role, answer: Invited };
}

/** How a doctor launches a consultation over a patient. */
export const launchOperations = [
  answer('findPatientListForMdt', 'PUT', 'g', 'mdtPatientInfo/', (query, { world, account }) => {
    const patients = patientsBy(required(query, 'type'), world, account).map((patient): MdtPatient => {
      const { name, faceUrl } = accountOf(world, patient.userId);
      const healthRecordOpen = isOpenTo(world, findRecord(world, patient.userId), account.userId) ? 1 : 0;
      return { ...patient, name, faceUrl_: faceUrl, healthRecordOpen };
    });
    // Filtering comes before paging, so that a page is filled with matching patients only. An
    // account without a name counts as empty text, on which includes can still be called.
    const found = patients.filter(({ name = '' }) => name.includes(query.queryName));
    return found.length ? pageOf(found, query) : null;
  }),

  operation<MdtPatientForm, Outcome & { userId?: Id }>(
    'POST',
    'g',
    'mdtPatientInfo/createPatientUserByDoctor',
    (form, call) => {
      const { world, account } = call;
      // The number may arrive as a number or as text; the pattern and the comparison with stored
      // phones both need text.
      const phone = String(required(form, 'patientPhone'));
      const name = required(form, 'patientName').trim();
      if (!name) return { success: false, msg: '请填写患者姓名' };
      // Eleven digits in all, the first of them 1, with no spaces or country code.
      if (!/^1\d{10}$/.test(phone)) return { success: false, msg: '手机号码格式不正确' };
      if (findAccount(world, (item) => item.phone === phone)) {
        return { success: false, msg: '该手机号已注册' };
      }
      const password = form.patientPassword;
      const { userId } = newAccount(call, { name, phone, password, roleType: UserRoleType.Patient, bindPhone: true });
      // This entry is what makes isPatientOf accept the new patient for this doctor, and what
      // lists them under type '03'.
      createdPatients(world).push({ doctorUserId: account.userId, patientUserId: userId });
      // The launch refuses a patient whose health record is not open to the doctor, so the new
      // record is marked as open at once.
      findRecord(world, userId).openToDoctors = true;
      return { success: true, userId };
    },
  ),

  answer('getMyMdtGroupForPatient', 'POST', 'g', 'mdtGroup/', (page, { world, account }) => {
    // Teams that have only invited the doctor are left out. Each team that remains has a place for
    // the doctor, which the non-null assertion below relies on.
    const own = teams(world).filter((team) => isMember(team, account));
    return pageOf(own, page).map((team) => ({
      id: team.id,
      name: team.name,
      roleType: String(teamPlaceOf(team, account.userId)!.role),
    }));
  }),

  answer('getMemberList', 'POST', 'g', 'mdtGroup/', (params, { world, account }) => {
    const team = teamOf(world, required(params, 'mdtGroupId'));
    if (!isMember(team, account)) throw new Refusal('您不在该团队中');
    // Open invitations do not count as members: team 801 of the samples lists three of its four
    // doctors.
    const members = team.doctors.filter(({ isInvited }) => !isInvited);
    return {
      list: members.map(({ userId, role }) => {
        const { name, faceUrl, hospitalValue } = accountOf(world, userId);
        return { userId, userName: name, userFaceUrl: faceUrl, hospitalName: hospitalValue, roleType: String(role) };
      }),
    };
  }),

  operation<MDTLaunchSubmitData, Outcome & { patientInfoId?: Id }>(
    'POST',
    'g',
    'mdtPatientInfo/createMdtPatientInfoByDoctor',
    (launch, { world, account }) => {
      const refused = (msg: string) => ({ success: false, msg });
      const team = teamOf(world, required(launch, 'groupId'));
      const patient = accountOf(world, required(launch, 'userId'));
      const chiefComplaint = required(launch, 'chiefComplaint');
      // Milliseconds, which consultationStateOf compares with the current time.
      const date = Date.parse(required(launch, 'consultationDate'));
      // These three checks come before the record is built, so a refused launch stores nothing and
      // notifies nobody.
      if (!isMember(team, account)) return refused('您不在该团队中');
      if (!isPatientOf(world, patient.userId, account.userId)) return refused('该患者不是您的患者');
      if (!isOpenTo(world, findRecord(world, patient.userId), account.userId)) return refused('该患者尚未公开健康档案');

      const leader = leaderOf(team).userId;
      const isLeader = leader === account.userId;
      // The state depends on who launches. In team 802, a launch by its leader 2001 starts as
      // Waiting with 2001 joined. A launch by 2002 starts as AwaitsLeader with 2001 invited and
      // 2002 joined. Only Waiting turns into Running when the date comes, so a consultation
      // without the leader's consent does not begin by itself.
      const consultation: Consultation = {
        id: world.newId(),
        teamId: team.id,
        patientId: patient.userId,
        createdBy: account.userId,
        createTime: now(),
        date,
        state: isLeader ? MdtPatientInfoState.Waiting : MdtPatientInfoState.AwaitsLeader,
        description: '',
        chiefComplaint,
        imgUrlList: launch.imgUrl?.split(',') ?? [],
        doctors: [{ userId: leader, role: Leader, answer: isLeader ? Joined : Invited }],
        opinions: [],
      };
      consultations(world).push(consultation);
      if (!isLeader) {
        const { role } = teamPlaceOf(team, account.userId)!;
        // The stored object is the same one, so this addition reaches the world's list too. The
        // launcher has agreed by launching and keeps the role held in the team.
        consultation.doctors.push({ userId: account.userId, role, answer: Joined });
        tellDoctor(world, consultation, leader, `${account.name}医生为${patient.name}患者发起了多学科会诊，请您确认`);
      }
      return { success: true, patientInfoId: consultation.id };
    },
  ),

  /** Those who take part already are not asked twice. */
  answer(
    'inviteDoctorWhenCreatePatient',
    'POST',
    'g',
    'mdtPatientDoctor/',
    (params: { patientInfoId: Id; doctorList: MdtLaunchDoctor[] }, { world, account }) => {
      const consultation = directedConsultation(world, required(params, 'patientInfoId'), account);
      const team = teamOf(world, consultation.teamId);
      // Everybody is resolved before anybody is asked, so one invalid entry stops the request
      // before a notification goes out.
      const invited = required(params, 'doctorList').map((doctor) => invitedDoctor(world, team, doctor));
      for (const doctor of invited) {
        const place = teamPlaceOf(consultation, doctor.userId);
        // A doctor listed twice is asked once, because the first round leaves a place with the
        // answer Invited. Asking again after a refusal replaces the old place, and its reason goes
        // with it.
        if (!place || place.answer === Refused) askToConsultation(world, consultation, doctor);
      }
      return { success: true };
    },
  ),

  answer(
    'transferTempSecretary',
    'POST',
    'g',
    'mdtPatientDoctor/',
    (params: { patientInfoId: Id; doctorUserIdList: string }, { world, account }) => {
      const consultation = directedConsultation(world, required(params, 'patientInfoId'), account);
      for (const userId of doctorsNamed(world, consultation, required(params, 'doctorUserIdList'))) {
        const place = teamPlaceOf(consultation, userId);
        // The stored role stays as it was; roleIn reads the flag and reports Secretary while it is
        // set. A team doctor without a place is asked as a Member who carries the flag from the
        // start.
        if (place) place.isTempSecretary = true;
        else askToConsultation(world, consultation, { userId, role: Member, answer: Invited, isTempSecretary: true });
      }
      return { success: true };
    },
  ),

  answer(
    'cancelTempSecretary',
    'POST',
    'g',
    'mdtPatientDoctor/',
    (params: { patientInfoId: Id; doctorUserIdList: string }, { world, account }) => {
      const consultation = directedConsultation(world, required(params, 'patientInfoId'), account);
      for (const userId of doctorsNamed(world, consultation, required(params, 'doctorUserIdList'))) {
        // With the flag gone, roleIn falls back to the stored role, and the doctor stays in the
        // consultation. For a team doctor who has no place in it, this does nothing.
        delete teamPlaceOf(consultation, userId)?.isTempSecretary;
      }
      return { success: true };
    },
  ),
];
