import type { Id } from '@core/http/server-reply';

/** A doctor of a community, the owner included. */
export interface Assistant {
  doctorUserId: Id;
  doctorName: string;
  faceUrl?: string;
  /** 1 owner, 2 guest doctor; may come as text. */
  identity: number | string;
  /** The guest's role, by its name. */
  roleType?: string;
}

export interface AssistantQuery {
  circleId: Id | null;
  keyword?: string;
  identity?: number;
  pageNum: number;
  pageSize: number;
}

/** A role in which doctors are invited as guests. */
export interface GuestRole {
  id: Id;
  roleName: string;
}

/** A doctor of the platform. */
export interface FoundDoctor {
  doctorUserId: Id;
  doctorName: string;
  departmentName?: string;
  hospitalName?: string;
  faceUrl?: string;
}

/** The doctor is named by the user id or by the phone number. */
export interface GuestInvitation {
  circleId: Id;
  circleDoctorRoleId: Id;
  inviteUserId?: Id;
  phone?: string;
}

/** A doctor who is not logged in proves the phone number. */
export interface GuestAcceptance {
  circleId?: Id;
  circleDoctorRoleId?: Id;
  phone?: string;
  verificationCode?: string;
}

/** What a community's invitation shows beside its QR code. */
export interface CircleInvitation {
  expertCircleName: string;
  expertName: string;
  positionValue?: string;
  hospitalName?: string;
  departmentName?: string;
  qrcodeUrl: string;
}

export interface SocialCircleInvitation {
  socialCircleName: string;
  qrcodeUrl: string;
}

/** What a community earns with its answers. Amounts are yuan. */
export interface MoneyFlow {
  totalMoney: number | string;
  totalManagementExpense: number | string;
  list?:
    | {
        question: string;
        money: number | string;
        doctor: string;
        managementExpense: number | string;
        time: string;
      }[]
    | null;
}

export interface MoneyFlowQuery {
  circleId: Id;
  doctorName: string | null;
  /** "YYYY-MM-DD". */
  startTime: string | null;
  endTime: string | null;
  pageNum: number;
  pageSize: number;
}
