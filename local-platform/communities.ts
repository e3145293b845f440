/*
 * Answers the app's requests about doctors' communities: their details, applications to join,
 * moves between them and doctors joining as guests. Communities live in the world, while
 * applications and moves are constants that the handlers only read. Of this data only the guest
 * lists change, when a doctor joins; the community's owner is then notified. Unknown records lead
 * to a refusal, whereas joining answers its own objections with code -1.
 */
import type { ExpertCircle } from '../src/common-modules/group/communities/community';
import type { ChangeCircleRecord, CircleApplication } from '../src/common-modules/group/communities/membership';
import { UserRoleType } from '../src/core/login/user-detail-info';
import { type Call, Refusal, operation } from './framework/operation';
import { type World, worldPart } from './framework/world';
import { notify } from './notifications';
import { accountOf } from './people/accounts';

interface Community extends ExpertCircle {
  /** User ids of the doctors who are guests here. */
  guests: number[];
}

/**
 * The owner's name is copied from the account with that userId when the list is built, so each
 * userId here needs an account. Renaming the account afterwards does not change userName.
 */
const sampleCommunities = (world: World): Community[] =>
  [
    {
      expertCircleId: 501,
      name: '肾友之家',
      faceUrl: '/api/i/communities/kidney.svg',
      userId: 2001,
      guests: [],
    },
    {
      expertCircleId: 502,
      name: '移植随访圈',
      faceUrl: '/api/i/communities/transplant.svg',
      userId: 2001,
      guests: [],
    },
    {
      expertCircleId: 503,
      name: '心脏健康管理',
      faceUrl: '/api/i/communities/heart.svg',
      userId: 2002,
      guests: [],
    },
    {
      expertCircleId: 504,
      name: '高血压之友',
      faceUrl: '/api/i/communities/heart.svg',
      userId: 2002,
      guests: [],
    },
  ].map((community) => ({ ...community, userName: accountOf(world, community.userId).name }));

const communities = worldPart(sampleCommunities);

/** Applications to join, with the patient who applied. */
const applications: (CircleApplication & { patientUserId: number })[] = [
  { id: 601, circleId: 501, doctorId: 2001, patientUserId: 1001 },
];

/** Moves that wait for the patient's answer. */
const moves = [{ id: 701, patientUserId: 1001, from: 501, to: 502 }];

/**
 * Ids may come as text or number: "501" and 501 find the same community. A missing id becomes NaN,
 * which equals nothing, and is refused like an unknown one.
 */
function communityOf(world: World, id: number | string | undefined): Community {
  const found = communities(world).find(({ expertCircleId }) => expertCircleId === Number(id));
  if (!found) throw new Refusal('该智慧社区不存在');
  return found;
}

/** Community operations go by the names that the app's server class gives them. */
const communityOperation = <P>(name: string, handle: (params: P, call: Call) => unknown) =>
  operation<P>('POST', 'g', `circle/${name}`, handle);

export const communityOperations = [
  communityOperation<{ expertCircleId: string }>('getCircleDetail', ({ expertCircleId }, { world }) =>
    communityOf(world, expertCircleId),
  ),

  communityOperation<{ applyCircleId: string }>('applyCircleDetail', ({ applyCircleId }, { account }) => {
    const found = applications.find(({ id }) => id === Number(applyCircleId));
    // Application 601 is shown to doctor 2001 and patient 1001. Others get the same refusal as for
    // an id that does not exist, so the answer does not tell them that it does.
    if (!found || ![found.doctorId, found.patientUserId].includes(account.userId)) throw new Refusal('该申请不存在');
    return found;
  }),

  communityOperation<{ changeCircleRecordId: string }>(
    'changeCirclePage',
    ({ changeCircleRecordId }, { world, account }) => {
      const move = moves.find(({ id }) => id === Number(changeCircleRecordId));
      // Covers an unknown id as well: without a move the left side is undefined, which differs
      // from the caller's id. Past this line the move exists and belongs to the caller.
      if (move?.patientUserId !== account.userId) throw new Refusal('该转群记录不存在');
      // Either community may be refused here, so both ends of a move must be in the list.
      const [before, after] = [communityOf(world, move.from), communityOf(world, move.to)];
      const info: ChangeCircleRecord = {
        msg: `${before.userName}医生邀请您从“${before.name}”转入“${after.name}”，请确认`,
        beforeCircleFaceUrl: before.faceUrl,
        afterCircleFaceUrl: after.faceUrl,
      };
      return { info };
    },
  ),

  communityOperation<{ circleId: string }>('joinAssistant', ({ circleId }, { world, account }) => {
    const { userId, name, guests } = communityOf(world, circleId);
    if (account.roleType === UserRoleType.Patient) return { code: -1, msg: '仅专业用户可以成为嘉宾医生' };
    // Owners and present guests stop here, which keeps a doctor from being in guests twice when
    // the request is repeated.
    if (userId === account.userId || guests.includes(account.userId)) return { code: -1, msg: '您已在该智慧社区中' };
    guests.push(account.userId);
    // Here userId is the community's owner, who receives the message, and account is the doctor
    // who joined. It is sent after the guest has been added, and not for requests turned down
    // above.
    notify(world, userId, { jpushType: '11', circleId }, `${account.name}医生已成为智慧社区“${name}”的嘉宾医生`);
    return { code: 0 };
  }),

  communityOperation('updateInvitedMsgRead', () => undefined),
];
