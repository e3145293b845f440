import type { Id } from '@core/http/server-reply';

type Page = [address: string, params?: object];

const ofCommunity = (circleId: Id | undefined, role: 'patient' | 'doctor') => `group/group-viewer/${circleId}/${role}`;

/**
 * Where the notices of the platform lead, by what they are about: the phone's notifications, which may ask first, and the
 * list of messages, in which the user reads the same once more.
 */
export const noticePages = {
  question: (params: { conversationId: Id; viewerRole: string; questionId?: Id; expertCircleId?: Id }): Page => [
    'group/question-detail',
    params,
  ],
  community: ({ circleId, expertCircleId }: { circleId?: Id; expertCircleId?: Id }): Page => [
    ofCommunity(circleId || expertCircleId, 'patient'),
  ],
  /** The community offers the invited doctor the place. */
  guestPlace: ({ circleId, circleDoctorRoleId }: { circleId?: Id; circleDoctorRoleId?: Id }): Page => [
    ofCommunity(circleId, 'doctor'),
    { viewerRole: 'doctor', expertCircleId: circleId, inviteRoleId: circleDoctorRoleId },
  ],
  move: ({ changeCircleRecordId }: { changeCircleRecordId?: Id }): Page => [
    'group/change-group-info',
    { changeCircleRecordId },
  ],
  /** News for the community's doctor, who decides, and for whoever has applied. */
  application: (application: { id: Id; circleId: Id; doctorId?: Id }, userId: Id | undefined): Page =>
    String(application.doctorId) === String(userId)
      ? ['group/check-list', { id: application.id }]
      : noticePages.community(application),
  team: ({ mdtGroupId }: { mdtGroupId?: Id }): Page => ['multi-disciplinary-team/team-detail', { mdtGroupId }],
  consultation: ({ patientInfoId }: { patientInfoId?: Id }): Page => [
    'multi-disciplinary-team/mdt-room-task-detail',
    { patientInfoId },
  ],
  recognisedSheets: (): Page => ['my-info/upload-management/upload-list'],
};
