import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';

/**
 * A consultation that a doctor is about to launch. One record goes through all the pages of the launch, each of which
 * fills in its own fields, and is sent in the end.
 */
export interface MDTLaunchSubmitData {
  type: string;
  /** The team. */
  groupId?: Id;
  /** Addresses, joined by ",". Missing without a picture. */
  imgUrl?: string;
  /** The patient. */
  userId: Id;
  chiefComplaint: string;
  /** ISO 8601, in UTC. */
  consultationDate?: string;
  doctorUserIds?: string;
}

/** A patient for whom a doctor can launch a consultation. */
export interface MdtPatient {
  userId: Id;
  name?: string;
  faceUrl_?: string;
  /** 1: doctors may read the health record. */
  healthRecordOpen?: Id;
  /** The community that the patient belongs to. */
  expertCircleName?: string;
}

export interface MdtPatientQuery extends PageRequest {
  queryName: string;
  /** "01" by community, "02" by name, "03" those whom the doctor has created. */
  type: string;
}

export interface MdtPatientForm {
  patientPhone: string;
  patientName: string;
  patientPassword: string;
}

/** A team to choose for a consultation. */
export interface MdtGroupChoice {
  id: Id;
  name?: string;
  /** The viewer's `MdtRoleType`. */
  roleType?: Id;
}

/** A doctor who may take part: of the team, or invited from outside. */
export interface MdtLaunchDoctor {
  userId?: Id;
  /** Names a doctor whom the app does not know. */
  phone?: Id;
  userName?: string;
  userFaceUrl?: string;
  hospitalName?: string;
  /** `MdtRoleType`. */
  roleType?: Id;
  /** Only of a doctor from outside the team; 1 where `userId` names him. */
  inviteType?: Id;
  /** Chosen for the consultation. */
  checked?: boolean;
  isTempSecretary?: boolean;
}
