import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import { MdtAnswer } from '../../src/common-modules/multi-disciplinary-team/mdt-notice';
import type { MdtGroupAnswer } from '../../src/common-modules/multi-disciplinary-team/mdt-team';
import { operation, required } from '../framework/operation';
import { placeOf, teamOf, teams } from './records';

/** Teams and the doctors in them. */
export const teamOperations = [
  operation<object, MdtServerApis['getMyMdtGroupNum']>(
    'POST',
    'g',
    'mdtGroup/getMyMdtGroupNum',
    (_params, { world, account }) => {
      const own = teams(world).filter((team) => {
        const place = placeOf(team, account.userId);
        return place && !place.isInvited;
      });
      return { groupNum: own.length };
    },
  ),

  operation<MdtGroupAnswer, MdtServerApis['joinGroupOrNot']>(
    'POST',
    'g',
    'mdtGroupDoctor/joinGroupOrNot',
    (answer, { world, account }) => {
      const team = teamOf(world, required(answer, 'mdtGroupId'));
      const place = placeOf(team, account.userId);
      if (!place?.isInvited) return { code: -1, msg: '该邀请已失效' };
      if (answer.type === MdtAnswer.Agree) delete place.isInvited;
      else team.doctors.splice(team.doctors.indexOf(place), 1);
      return { code: 0 };
    },
  ),
];
