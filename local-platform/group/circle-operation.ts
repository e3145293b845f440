/*
 * Fixes the HTTP method, the "g" argument and the "circle/" prefix once, so that an operation from
 * any of the nine server interfaces is declared by its name and handler alone. `CircleServers`
 * joins those interfaces into one type, and `circleOperation` hands name and handler on to the
 * general `answer`.
 */
import type { CommunityServer } from '../../src/common-modules/group/communities/community.server';
import type { MembershipServer } from '../../src/common-modules/group/communities/membership.server';
import type { SearchServer } from '../../src/common-modules/group/communities/search.server';
import type { ConversationServer } from '../../src/common-modules/group/conversation/conversation.server';
import type { DiagnosisServer } from '../../src/common-modules/group/diagnosis/diagnosis.server';
import type { GroupServer } from '../../src/common-modules/group/group.server';
import type { GuestServer } from '../../src/common-modules/group/guests/guest.server';
import type { MemberServer } from '../../src/common-modules/group/members/member.server';
import type { QuestionServer } from '../../src/common-modules/group/questions/question.server';
import { type Answering, answersFor } from '../framework/operation';

/** Whose operations have addresses below "circle/". */
type CircleServers = CommunityServer &
  MembershipServer &
  SearchServer &
  ConversationServer &
  DiagnosisServer &
  GroupServer &
  GuestServer &
  MemberServer &
  QuestionServer;

/**
 * The type argument has to be written out, since the call has no value from which it could be
 * inferred.
 */
const answer = answersFor<CircleServers>();

/**
 * Answers one of the many operations that stand below "circle/" by the name of their method:
 *
 *     circleOperation('getCircleDetail', ({ expertCircleId }, { world }) => communityOf(world, expertCircleId)),
 */
export const circleOperation: Answering<CircleServers, []> = (name, handle) =>
  answer(name, 'POST', 'g', 'circle/', handle);
