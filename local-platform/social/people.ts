/*
 * Answers the requests about people: a profile, searches, the popular doctors, and who follows
 * whom. Following is one-sided and kept in the sets of `followedBy`, which are changed in place,
 * while followers are worked out from those same sets by `followersOf`. Profiles and new follows
 * go through `personInCircles`, and the search through `reachableFor`, so the rules on whom a
 * viewer may reach stay in one place. The four lists of doctors and patients differ just in the
 * ids and the flag they hand to `followRows`.
 */
import type { FollowUserItem, FriendItem, SocialUserDetail } from '../../src/common-modules/social/person';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { type Call, Refusal, operation, pageOf } from '../framework/operation';
import { type Account, accountOf, accounts, isVerified } from '../people/accounts';
import { personInCircles, reachableFor } from '../people/rights';
import { tagsSeenBy } from './patients';
import { followedBy, followersOf } from './records/follows';
import { topics } from './records/topics';
import { answer } from './social-operation';

/**
 * A role other than doctor lands in the lists of patients, whatever it is.
 */
const isDoctor = ({ roleType }: Account) => roleType === UserRoleType.Doctor;

/** Of these people, the doctors or the others. */
const followRows = (call: Call, userIds: Iterable<number>, doctors: boolean, page: PageRequest): FollowUserItem[] => {
  // These are the viewer's own follows, also when the rows are followers, so there `isFriendFlag`
  // tells who is followed back.
  const followed = followedBy(call.world, call.account.userId);
  const found = [...userIds].map((userId) => accountOf(call.world, userId));
  // The split by role comes before the paging, so a page is not thinned out by people of the other
  // kind. `reverse` works on the new array from `filter`.
  return pageOf(found.filter((account) => isDoctor(account) === doctors).reverse(), page).map((account) => ({
    userId: account.userId,
    userName: account.name,
    userFaceUrl: account.faceUrl,
    position: account.positionValue,
    hospital: account.hospitalValue,
    isFriendFlag: followed.has(account.userId),
  }));
};

export const peopleOperations = [
  answer('getUserRoleType', 'PUT', 't', 'me/', (_params, { account }) => ({
    role: account.roleType,
    userId: account.userId,
  })),

  operation<{ userId?: Id }, { detail: SocialUserDetail }>('PUT', 't', 'me/baseInfo', ({ userId }, call) => {
    const { world, account } = call;
    // Without a `userId` the viewer's own profile is meant.
    const person = personInCircles(call, userId ?? account.userId);
    // Compares the objects, not the ids, so it relies on `personInCircles` returning the very
    // account the call holds. For others the spread of false adds nothing, and the three counts
    // are absent.
    const isOwn = person === account;
    return {
      detail: {
        userId: person.userId,
        username: person.name,
        userFaceUrl: person.faceUrl,
        userRoleType: person.roleType,
        doctorAuthentication: person.authentication,
        followFlag: followedBy(world, account.userId).has(person.userId),
        tagList: tagsSeenBy(call, person.userId),
        position: person.positionValue,
        department: person.departmentValue,
        hospital: person.hospitalValue,
        ...(isOwn && {
          countFollow: followedBy(world, person.userId).size,
          countFollower: followersOf(world, person.userId).length,
          countCollection: topics(world).filter(({ collectedBy }) => collectedBy.has(person.userId)).length,
        }),
      },
    };
  }),

  answer('popularDoctorList', 'PUT', 't', 'socialCircle/', (page, { world }) => {
    // Followers are counted once for each doctor, before sorting, because `followersOf` goes
    // through all the follows each time. The accounts themselves keep their order.
    const doctors = accounts(world)
      .filter((account) => isDoctor(account) && isVerified(account))
      .map((account) => ({ account, followers: followersOf(world, account.userId).length }))
      .sort((a, b) => b.followers - a.followers);
    const list = pageOf(doctors, page).map(({ account }) => ({
      userId: account.userId,
      userName: account.name,
      userFaceUrl: account.faceUrl,
      department: account.departmentValue,
      position: account.positionValue,
      hospital: account.hospitalValue,
    }));
    // Counted over all the verified doctors: 11 at a `pageSize` of 5 make 3 pages.
    return { list, pages: Math.ceil(doctors.length / page.pageSize) };
  }),

  answer('user_listByKeyword', 'PUT', 't', 'socialCircleUser/listByKeyword', ({ keyword, ...page }, call) => {
    const followed = followedBy(call.world, call.account.userId);
    // Made once for the viewer and then asked for each person who passes the role and the name.
    const isReachable = reachableFor(call);
    const found = accounts(call.world).filter(
      (person) => person.roleType !== UserRoleType.All && person.name.includes(keyword) && isReachable(person),
    );
    return pageOf(found, page).map((account) => ({
      userId: account.userId,
      userName: account.name,
      userFaceUrl: account.faceUrl,
      userRoleType: account.roleType,
      hospital: account.hospitalValue,
      followFlag: followed.has(account.userId),
    }));
  }),

  operation<{ userId: Id }>('PUT', 't', 'socialFriendRelation/addFriend', ({ userId }, call) => {
    const { world, account } = call;
    const person = personInCircles(call, userId);
    if (person === account) throw new Refusal('不能关注自己');
    // Following somebody again changes nothing, not even their place in the order.
    followedBy(world, account.userId).add(person.userId);
    return { success: true };
  }),

  operation<{ userId: Id }>('PUT', 't', 'socialFriendRelation/cancelFriend', ({ userId }, { world, account }) => {
    // The set holds numbers, so an id sent as text would not be found without `Number`. Ending a
    // follow that does not exist still succeeds.
    followedBy(world, account.userId).delete(Number(userId));
    return { success: true };
  }),

  operation<PageRequest, { friendList: FriendItem[] }>(
    'PUT',
    't',
    'socialFriendRelation/myFriendList',
    (page, call) => {
      // The set keeps the order of following, so this puts the latest first: in the samples 1001
      // gets 1003, 1010, 2005, 2001.
      const friends = [...followedBy(call.world, call.account.userId)].reverse();
      const rows = pageOf(friends, page).map((userId) => accountOf(call.world, userId));
      return {
        friendList: rows.map(({ userId, name, faceUrl }) => ({
          friendId: userId,
          friendName: name,
          friendFaceUrl: faceUrl,
        })),
      };
    },
  ),

  answer('followDoctorList', 'PUT', 't', 'me/', (page, call) =>
    followRows(call, followedBy(call.world, call.account.userId), true, page),
  ),
  answer('followPatientList', 'PUT', 't', 'me/', (page, call) =>
    followRows(call, followedBy(call.world, call.account.userId), false, page),
  ),
  answer('followerDoctorList', 'PUT', 't', 'me/', (page, call) =>
    followRows(call, followersOf(call.world, call.account.userId), true, page),
  ),
  answer('followerPatientList', 'PUT', 't', 'me/', (page, call) =>
    followRows(call, followersOf(call.world, call.account.userId), false, page),
  ),
];
