/*
 * Checks roomFooter() as a table of roles, answers, states and times against a fixed clock. Codes
 * appear both as text and as numbers, because the two forms must count as equal.
 */
import type { MdtPatientInfo } from '../../mdt-consultation';
import { type RoomFooter, roomFooter } from './room-footer';

describe('what a doctor can do next about a consultation', () => {
  // Both sides of the boundary: 1001 is still to come, while 1000 equals the clock and counts as
  // reached.
  const now = 1000;
  const future = { consultationDate: 1001 };
  const past = { consultationDate: 1000 };
  const member = { doctorRoleType: '0', isJoined: '2' };
  // The leader's own isJoined says that he has not answered, and the rows below show that it does
  // not affect his footer.
  const leader = { doctorRoleType: '2', isJoined: '1' };

  // Without a date the time counts as reached. Hence a leader in state '4' gets 'next', whereas in
  // state '3' he gets nothing, not a countdown.
  it.each<[string, Partial<MdtPatientInfo>, RoomFooter]>([
    [
      'a member who has not answered, even after the end',
      { ...member, isJoined: '1', patientInfoState: '5' },
      'answer',
    ],
    ['a secretary without an answer', { doctorRoleType: 1, patientInfoState: '3', ...future }, 'answer'],
    ['a member before the leader has agreed', { ...member, isJoined: '1', patientInfoState: '10' }, 'answer'],
    ['a member who has refused', { ...member, isJoined: 3, patientInfoState: '4', ...past }, 'refused'],
    ['a member before the time', { ...member, patientInfoState: '3', ...future }, 'countdown'],
    ['a member whose list is older than the beginning', { ...member, patientInfoState: 3, ...past }, undefined],
    ['a member in a consultation that began too early', { ...member, patientInfoState: '4', ...future }, undefined],
    ['a member in a running consultation', { ...member, patientInfoState: 4, ...past }, 'next'],
    ['a leader who is to agree', { ...leader, patientInfoState: '10', ...past }, 'approve'],
    ['a leader before the time', { ...leader, patientInfoState: '3', ...future }, 'countdown'],
    ['a leader in a running consultation', { ...leader, patientInfoState: '4', ...past }, 'next'],
    ['a leader in a running consultation without a time', { ...leader, patientInfoState: '4' }, 'next'],
    ['a leader while nobody has set a time', { ...leader, patientInfoState: '3' }, undefined],
    ['a leader after the end', { ...leader, patientInfoState: '5', ...past }, 'opinions'],
    ['a member after the end', { ...member, patientInfoState: 5, ...past }, 'opinions'],
  ])('%s', (_title, room, expected) => {
    expect(roomFooter({ patientInfoId: 1, ...room }, now)).toBe(expected);
  });
});
