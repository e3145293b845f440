import { MdtAnswer } from '../src/common-modules/multi-disciplinary-team/mdt-notice';
import { operation } from './framework/operation';
import { worldPart } from './framework/world';

/** Invitations that wait for an answer, by the id of the team or of the patient's consultation. */
const openInvitations = worldPart(() => ({
  teams: new Map([[801, [2001]]]),
  consultations: new Map([
    [901, [2001]],
    [903, [2001]],
  ]),
}));

/** An invitation is answered once, by the one who was invited. */
function answer(invited: number[] | undefined, userId: number) {
  const place = invited?.indexOf(userId) ?? -1;
  if (place < 0) return { code: -1, msg: '该邀请已失效' };
  invited!.splice(place, 1);
  return { code: 0 };
}

export const consultationTeamOperations = [
  operation<{ mdtGroupId: string; type: MdtAnswer }>(
    'POST',
    'g',
    'mdtGroupDoctor/joinGroupOrNot',
    ({ mdtGroupId }, { world, account }) =>
      answer(openInvitations(world).teams.get(Number(mdtGroupId)), account.userId),
  ),

  operation<{ patientInfoId: string; type: MdtAnswer; refuseReason?: string }>(
    'POST',
    'g',
    'mdtPatientDoctor/joinPatientGroupOrNot',
    ({ patientInfoId, type, refuseReason }, { world, account }) =>
      type === MdtAnswer.Refuse && !refuseReason
        ? { code: -1, msg: '请填写拒绝理由' }
        : answer(openInvitations(world).consultations.get(Number(patientInfoId)), account.userId),
  ),
];
