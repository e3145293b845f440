import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type { MdtAnswer } from './mdt-notice';

/** One consultation of one patient's case, as the lists show it. */
export interface MdtTask {
  patientInfoId: Id;
  /** `MdtPatientInfoState`. */
  patientInfoState?: Id;
  patientInfoTypeName?: string;
  patientName?: string;
  patientUrl?: string;
  /** In milliseconds. Missing until somebody has set it. */
  consultationDate?: number | null;
  createTime?: number | string;
  /** How many doctors take part. */
  personNum?: number;
  /** The viewer's `MdtRoleType`. */
  userRoleType?: Id;
}

export interface MdtTaskQuery extends PageRequest {
  /** Without it, the consultations of all teams. */
  mdtGroupId?: Id;
  /** "1" not handled yet, "2" under way, "3" handled. */
  type: string;
}

/** A consultation, as its own pages show it. */
export interface MdtPatientInfo {
  patientInfoId: Id;
  /** `MdtPatientInfoState`. */
  patientInfoState?: Id;
  /** The patient's user id. */
  patientId?: Id;
  patientName?: string;
  patientUrl?: string;
  /** The viewer's `MdtRoleType`. */
  doctorRoleType?: Id;
  /** The viewer's own answer, `MdtDoctorState`. */
  isJoined?: Id;
  /** The viewer has launched it. */
  isMeCreate?: boolean;
  /** In milliseconds. */
  consultationDate?: number | null;
  /** Complaint, summary of the illness and purpose of the consultation in one text. */
  chiefComplaint?: string;
  /** The patient's own words. */
  description?: string;
  imgUrlList?: string[] | null;
  patientDoctorList?: MdtPatientDoctor[] | null;
  personNumAgree?: Id;
}

/** A doctor in one consultation. */
export interface MdtPatientDoctor {
  userId: Id;
  userName?: string;
  userFaceUrl?: string;
  /** `MdtRoleType`. */
  userRoleType?: Id;
  userDepartment?: string;
  userHospital?: string;
  /** `MdtDoctorState`. */
  state?: Id;
  refuseReason?: string;
  isTempSecretary?: boolean;
}

/** What a doctor has written on a consultation. */
export interface MdtTreatmentOpinion {
  content?: string;
  imgUrlList?: string[] | null;
  doctorName?: string;
  doctorFaceUrl?: string;
  doctorHospital?: string;
  doctorPosition?: string;
  /** 2: the final one. */
  opinionType?: Id;
  /** 1: the viewer's own. */
  canEdit?: Id;
}

/** The opinions, and who talks about the case in which discussion group. */
export interface MdtOpinions {
  /** How many have written, in the server's own words. */
  opinionPercent?: Id;
  opinionList?: MdtTreatmentOpinion[] | null;
  groupMemberList?: MdtChatMember[] | null;
  jMessageGroupId?: Id;
}

/** A doctor of a consultation, as the messaging service knows him. */
export interface MdtChatMember {
  jMessageUserName: string;
  userId: Id;
  userName?: string;
  userFaceUrl?: string;
  /** `MdtRoleType`. */
  userRoleType?: Id;
}

export interface MdtOpinionForm {
  patientInfoId: Id;
  content: string;
  /** Addresses, joined by ",". Missing without a picture. */
  imgUrl?: string;
}

export interface MdtConsultationAnswer {
  patientInfoId?: Id;
  type: MdtAnswer;
  /** Goes with a refusal. */
  refuseReason?: string;
}
