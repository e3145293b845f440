import type { Id } from '@core/http/server-reply';

/** What the consultation dialogs are opened with: the fields of a notification, or a record that a page builds. */
export interface MdtInvitationNotice {
  mdtGroupId?: Id;
  mdtGroupName?: string;
  doctorName?: string;
  /** 0 as a member, 1 as a secretary. */
  inviteType?: number | string;

  patientInfoId?: Id;
  patientUserName?: string;
  doctorUserName?: string;
  consultationDate?: string;
  leaderName?: string;
  groupName?: string;
}

/** What a consultation dialog asks of its opener as it closes; `true` says that an invitation has been answered. */
export enum MdtModalResult {
  ShowTeam = 5,
  JoinedConsultation = 6,
  ShowConsultation = 13,
}

/** The answer to an invitation. */
export enum MdtAnswer {
  Agree = 1,
  Refuse = 2,
}
