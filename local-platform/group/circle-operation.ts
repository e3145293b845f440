import type { Id } from '../../src/core/http/server-reply';
import type { GroupServer } from '../../src/common-modules/group/group.server';
import { type Operation, operation } from '../framework/operation';

/** The record that a method of the server class sends. Those that take bare values name them. */
type ParamsOf<Name extends keyof GroupServer> = GroupServer[Name] extends (params: infer Params) => unknown
  ? Params extends object
    ? Params
    : Record<string, Id>
  : Record<string, Id>;

type Handler<Name extends keyof GroupServer> = Parameters<typeof operation<ParamsOf<Name>, GroupServer[Name]>>[3];

/**
 * Answers an operation of the communities by the name that the app's server class gives it, with that method's parameters
 * and reply:
 *
 *     circleOperation('getCircleDetail', ({ expertCircleId }, { world }) => communityOf(world, expertCircleId)),
 */
export function circleOperation<Name extends keyof GroupServer & string>(name: Name, handle: Handler<Name>): Operation {
  return operation<ParamsOf<Name>, GroupServer[Name]>('POST', 'g', `circle/${name}`, handle);
}
