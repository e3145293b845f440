import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type { MdtAnswer } from './mdt-notice';

/** A consultation team. */
export interface MdtGroup {
  id: Id;
  name?: string;
  imgUrl?: string;
  departmentId?: Id;
  departmentValue?: string;
  /** What a consultation costs, in yuan. */
  price?: number;
  summary?: string;
  /** 1 online, 2 offline. */
  online?: Id;
  leaderName?: string;
}

/** A team as its page shows it, with the viewer's own place in it. */
export interface MdtGroupInfo {
  groupContentInfo?: MdtGroup;
  groupDoctorInfo?: MdtGroupDoctor[] | null;
  /** `MdtRoleType`. */
  userLoginRoleType?: Id;
  userLoginProportion?: Id;
  /** 1: invited, and has not answered. */
  userLoginState?: Id;
}

/** A doctor in a team. */
export interface MdtGroupDoctor {
  userId: Id;
  userName?: string;
  userFaceUrl?: string;
  /** `MdtRoleType`. */
  userRoleType?: Id;
  userDepartment?: string;
  userHospital?: string;
  /** The weight with which the doctor shares in the fees, with one decimal at most. */
  proportion?: Id;
  mdtGroupId?: Id;
  state?: Id;
  /** Ticked on a page; the server does not know it. */
  checked?: boolean;
}

/** A row of the user's teams. */
export interface MdtGroupItem {
  groupId: Id;
  groupName?: string;
  groupUrl?: string;
  leaderName?: string;
  groupUserNum?: number;
  /** Consultations that wait for somebody. */
  toDo?: number;
  /** The viewer's `MdtRoleType`. */
  roleType?: Id;
  /** 1: the viewer is invited, and has not answered. */
  state?: Id;
}

export interface MdtGroupQuery extends PageRequest {
  /** "2" the teams that the user leads, "1" the others. */
  roleType: string;
}

/** A team is changed when `groupId` names it, otherwise founded. */
export interface MdtGroupForm extends Partial<MdtGroup> {
  groupId?: Id;
}

/** A doctor found by name, department or hospital. */
export interface MdtFoundDoctor {
  /** The user id. */
  doctorId: Id;
  doctorName?: string;
  doctorPhoto?: string;
  hospitalName?: string;
  departmentName?: string;
  doctorPhone?: string;
  /** Is among the doctors already; the server does not know it. */
  hideInvite?: boolean;
}

export interface MdtDoctorQuery extends PageRequest {
  queryName: string;
}

export interface MdtInvitation {
  doctorId: Id;
  mdtGroupId?: Id;
  doctorPhone?: string;
  /** 0 as a member, 1 as a secretary. */
  inviteType?: Id;
}

export interface MdtGroupAnswer {
  mdtGroupId?: Id;
  type: MdtAnswer;
}

export interface MdtRoleTransfer {
  doctorIdList: number[];
  /** 1 makes secretaries of them, 2 a leader. */
  type: 1 | 2;
  mdtGroupId?: Id;
}

export interface MdtShares {
  /** One record a doctor: the weight under the user id. */
  doctorList: Record<string, Id | null>[];
  mdtGroupId?: Id;
}

export interface MdtWechatJoin {
  mdtGroupId: Id;
  phone: Id;
  verificationCode: string;
  roleType: number;
}
