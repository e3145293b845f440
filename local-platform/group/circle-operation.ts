import type { GroupServer } from '../../src/common-modules/group/group.server';
import { type Answering, answersFor } from '../framework/operation';

const answer = answersFor<GroupServer>();

/**
 * Answers one of the many operations that stand below "circle/" by the name of their method:
 *
 *     circleOperation('getCircleDetail', ({ expertCircleId }, { world }) => communityOf(world, expertCircleId)),
 */
export const circleOperation: Answering<GroupServer, []> = (name, handle) =>
  answer(name, 'POST', 'g', 'circle/', handle);
