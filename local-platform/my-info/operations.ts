/*
 * Joins the operations of this folder into one list, which the platform's own list spreads in
 * turn.
 */
import { customerServiceOperations } from './customer-service';
import { invitationOperations } from './invitations';
import { ownDataOperations } from './own-data';
import { recordPermissionOperations } from './record-permissions';

export const myInfoOperations = [
  ...ownDataOperations,
  ...recordPermissionOperations,
  ...invitationOperations,
  ...customerServiceOperations,
];
