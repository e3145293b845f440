import type { Id } from '../../src/core/http/server-reply';
import type { CancerMainRecord } from '../../src/common-modules/health-record/modules/cancer/cancer.server';
import { MdtRoleType } from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type { RecMainDetail } from '../../src/shared/health-record/server/health-record.server';
import type {
  DiseaseHistory,
  FamilyDiseaseHistory,
  OperationRecord,
} from '../../src/shared/health-record/server/medical-history.server';
import type { TreatmentItem, TreatmentPlan as SentPlan } from '../../src/shared/health-record/server/treatment.server';
import { isPatientOf } from '../consultation-teams/patients';
import { rolesOver } from '../consultation-teams/records';
import { type Call, Refusal, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Account, accountOf } from '../people/accounts';
import { identityNumber } from '../people/people';
import { isOpenTo, isWithdrawn } from './access';
import { recordWith } from './condition-samples';
import { startIds } from './sample-entries';
import { writtenRecords } from './samples';

export type { TreatmentItem };

/** One dated sheet. It may hold the indexes of several report templates. */
export interface Report {
  id: number;
  checkTime: string;
  hospitalId: number;
  hospitalName: string;
  reportImageUrl: string;
  /** Sent by a device day after day, and no sheet that anybody would look for. */
  isHomeReading?: boolean;
  /** Index id to the value as it stands on the sheet. */
  values: Record<string, { reportId: number; indexValue: string; unit: string }>;
}

/** What the app sends without fail. */
export interface StoredPlan extends SentPlan {
  id: number;
  name: string;
  startTimeStr: string;
  endTimeStr: string;
  recTreatmentList: TreatmentItem[];
}

type Entry<T> = T & { id: number };

export interface HealthRecord {
  userId: number;
  /** Whether the person lets doctors read the record of whom nothing else has been decided; `isOpenTo` says who does. */
  openToDoctors: boolean;
  basicInformation: RecMainDetail;
  reports: Report[];
  treatments: StoredPlan[];
  operations: Entry<OperationRecord>[];
  diseases: Entry<DiseaseHistory>[];
  familyDiseases: Entry<FamilyDiseaseHistory>[];
  cancer?: CancerMainRecord;
}

/** A record before it is somebody's. The name and what else the account knows comes from there. */
export type SampleRecord = Omit<HealthRecord, 'userId' | 'basicInformation'> & { details: RecMainDetail };

/** Those that somebody has asked for. */
const healthRecords = worldPart(() => new Map<number, HealthRecord>());

/** From consultations that no list shows any more. */
const formerRoles = [
  { doctorUserId: 2001, patientUserId: 1004, role: MdtRoleType.Leader },
  { doctorUserId: 2001, patientUserId: 1002, role: MdtRoleType.Member },
];

/** The weightiest role that a doctor has in a patient's consultations; none for a doctor who takes part in none. */
function consultationRole(world: World, doctorUserId: number, patientUserId: number): MdtRoleType | undefined {
  const former = formerRoles.filter(
    (item) => item.doctorUserId === doctorUserId && item.patientUserId === patientUserId,
  );
  const roles = [...former.map(({ role }) => role), ...rolesOver(world, doctorUserId, patientUserId)];
  return roles.length ? Math.max(...roles) : undefined;
}

type Access = 'read' | 'writeEntries' | 'writeAccount';

/**
 * The record of a person, for somebody who may do that to it.
 *
 * The owner may do everything. A doctor reads what the patient has opened to doctors, and whatever belongs to a
 * consultation that the doctor takes part in; its secretary and its leader also write the entries. So does a doctor whose
 * own patient it is, who completes an open record before launching a consultation. Nobody but the owner changes the basic
 * information.
 */
export function recordOf({ world, account }: Call, ownerId: Id | undefined, access: Access = 'read'): HealthRecord {
  const owner = accountOf(world, required({ ownerId }, 'ownerId'));
  const record = findRecord(world, owner.userId);
  if (owner === account) return record;

  const role = consultationRole(world, account.userId, owner.userId);
  if (!mayRead(world, account, owner.userId)) throw new Refusal('由于患者授权设置，您暂时无法查看该患者健康档案。');
  const mayWrite =
    role || (isOpenTo(world, record, account.userId) && isPatientOf(world, owner.userId, account.userId));
  if (access === 'writeAccount' || (access === 'writeEntries' && !mayWrite)) {
    throw new Refusal('您没有修改该健康档案的权限');
  }
  return record;
}

/** Whether somebody may look into the record of a patient, who has the last word. */
export function mayRead(world: World, { userId, roleType }: Account, patientUserId: number): boolean {
  const isDoctor = roleType === 'doctor' || roleType === 'assistant';
  const isConsulted = consultationRole(world, userId, patientUserId) !== undefined;
  return (
    isDoctor &&
    !isWithdrawn(world, patientUserId, userId) &&
    (isConsulted || isOpenTo(world, findRecord(world, patientUserId), userId))
  );
}

/** For operations that are about the caller's record alone, and get nobody's id. */
export const ownRecordOf = (call: Call) => recordOf(call, call.account.userId);

type EntryKind = 'reports' | 'treatments' | 'operations' | 'diseases' | 'familyDiseases';

/** An entry by its id, for somebody who may do that to the record it stands in. Missing once it is deleted. */
export function findEntry<K extends EntryKind>(call: Call, kind: K, id: Id, access: Access = 'read') {
  for (const { userId, [kind]: entries } of healthRecords(call.world).values()) {
    const position = entries.findIndex((entry) => String(entry.id) === String(id));
    if (position < 0) continue;
    const record = recordOf(call, userId, access);
    return { record, position, entry: entries[position] as HealthRecord[K][number] };
  }
  return undefined;
}

/** An entry that has to be there. */
export function entryOf<K extends EntryKind>(...sought: Parameters<typeof findEntry<K>>) {
  const found = findEntry(...sought);
  if (!found) throw new Refusal('该记录不存在或已删除');
  return found;
}

/** Whoever may see it: the record of a person. People who have just registered have written nothing yet. */
export function findRecord(world: World, userId: number): HealthRecord {
  const records = healthRecords(world);
  let record = records.get(userId);
  if (!record) records.set(userId, (record = firstRecordOf(accountOf(world, userId))));
  return record;
}

function firstRecordOf({ userId, name, sex, birthday, condition }: Account): HealthRecord {
  if (!sex || !birthday || !condition) return { ...emptyRecord(), userId, basicInformation: { name } };
  startIds(userId);
  const { details, ...record } = writtenRecords[userId]?.() ?? recordWith(condition, userId);
  const idCode = identityNumber({ userId, sex, birthday });
  const basicInformation = { name, idCode, gendor: sex === '男' ? '1' : '2', birthday, ...details };
  return { ...record, userId, basicInformation };
}

const emptyRecord = () => ({
  openToDoctors: false,
  reports: [],
  treatments: [],
  operations: [],
  diseases: [],
  familyDiseases: [],
});
