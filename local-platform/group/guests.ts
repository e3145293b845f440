import type { Assistant } from '../../src/common-modules/group/guests/guest';
import { CircleIdentity } from '../../src/common-modules/group/communities/community';
import { pageOf } from '../framework/operation';
import { accountOf } from '../people/accounts';
import { circleOperation } from './circle-operation';
import { communityOf, guestRoles } from './records/communities';

/** Guest doctors, invitations and income. */
export const guestOperations = [
  circleOperation('doctorRoleList', () => ({ list: guestRoles })),

  // The owner comes first, also where only the guests are asked for: their list shows who leads.
  circleOperation('getAssistantList', (query, { world }) => {
    const { ownerId, guests } = communityOf(world, query.circleId);
    const doctorOf = (userId: number, identity: CircleIdentity, roleType = ''): Assistant => {
      const { name, faceUrl } = accountOf(world, userId);
      return { doctorUserId: userId, doctorName: name, faceUrl, identity, roleType };
    };
    const all = [
      doctorOf(ownerId, CircleIdentity.Owner),
      ...guests.map(({ doctorUserId, roleId }) => {
        const role = guestRoles.find(({ id }) => id === roleId);
        return doctorOf(doctorUserId, CircleIdentity.Guest, role?.roleName);
      }),
    ];
    const sought = Number(query.identity) === CircleIdentity.Owner ? all.slice(0, 1) : all;
    return {
      list: pageOf(
        sought.filter(({ doctorName }) => doctorName.includes(query.keyword ?? '')),
        query,
      ),
    };
  }),
];
