/*
 * Answers what a professional does with the patients of a circle, and lists a circle's followers
 * for its viewers. `patientsOf` is the gate for managing: it finds the circle, checks the viewer
 * and returns the patients. `patientsNamed` builds on it for requests that name people, so
 * removing and inviting pass the same checks before they change or send anything.
 */
import type { CirclePatient, SocialCircleUser } from '../../src/common-modules/social/person';
import type { SocialServer } from '../../src/common-modules/social/social.server';
import type { PatientTag } from '../../src/common-modules/group/tags/tag';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, Refusal, operation, pageOf } from '../framework/operation';
import { notesOf } from '../health-record/patient-notes';
import { mayRead } from '../health-record/record';
import { notify } from '../notifications';
import { type Account, accountOf } from '../people/accounts';
import { isPatient, isProfessional, mayTag, ownCommunity } from '../people/rights';
import { type Circle, circleOf } from './records/circles';
import { followedBy } from './records/follows';
import { answer } from './social-operation';

type Invitation = Parameters<SocialServer['inviteEccCircle']>[0];

/**
 * The viewer has to be a professional and also follow the circle; either alone is refused. The
 * circle returned is the stored one, so deleting from its `followers` takes effect for everybody.
 */
function patientsOf({ world, account }: Call, socialCircleId: Id): { circle: Circle; patients: Account[] } {
  const circle = circleOf(world, socialCircleId);
  if (!isProfessional(account) || !circle.followers.has(account.userId)) throw new Refusal('您不能管理该交流圈的患者');
  const patients = [...circle.followers].map((userId) => accountOf(world, userId)).filter(isPatient);
  return { circle, patients };
}

function patientsNamed(call: Call, socialCircleId: Id, userIds: Id) {
  const { circle, patients } = patientsOf(call, socialCircleId);
  // The ids come joined by commas, or as a single number, hence `String`. Empty pieces go before
  // `Number` would make them 0: '1001,,1004' gives [1001, 1004].
  const named = String(userIds).split(',').filter(Boolean).map(Number);
  const isThere = (id: number) => patients.some(({ userId }) => userId === id);
  // The length is checked because `every` is true for an empty list. One id that is not a patient
  // here refuses the whole request, and text that is no number becomes NaN and matches nobody.
  if (!named.length || !named.every(isThere)) throw new Refusal('该患者不在交流圈中');
  return { circle, named };
}

/** The viewer's own tags for a patient; none for anybody who may not see them. */
export const tagsSeenBy = (call: Call, userId: number): PatientTag[] | undefined =>
  mayTag(call, userId) ? notesOf(call.world, call.account.userId, userId).tagList : undefined;

export const patientOperations = [
  answer('socialCircleUserList', 'PUT', 't', 'socialCircleUser/', (query, call) => {
    const { world, account } = call;
    const followers = [...circleOf(world, query.circleId).followers].map((userId) => accountOf(world, userId));
    // Any `roleType` other than 'patient' asks for the followers who are not patients.
    const found = followers.filter(
      (follower) => isPatient(follower) === (query.roleType === 'patient') && follower.name.includes(query.keyword),
    );
    return pageOf(found, query).map(({ userId, name, faceUrl }): SocialCircleUser => ({
      userId,
      name,
      faceUrl,
      followFlag: followedBy(world, account.userId).has(userId),
      tagList: tagsSeenBy(call, userId),
    }));
  }),

  answer('patientList', 'PUT', 't', 'me/', ({ socialCircleId, keyword, tagArray = [], ...page }, call) => {
    const { patients } = patientsOf(call, socialCircleId);
    const sought = tagArray.map(({ tagId }) => String(tagId));
    // One of the sought tags is enough. With tags sought, a patient whose tags the viewer may not
    // see gives undefined and drops out.
    const found = patients.filter(
      ({ userId, name }) =>
        name.includes(keyword) &&
        (!sought.length || tagsSeenBy(call, userId)?.some(({ tagId }) => sought.includes(String(tagId)))),
    );
    // The counts cover all the patients found, not just this page. Somebody whose `sex` is neither
    // value counts in `countUser` alone.
    return {
      countUser: found.length,
      countMaleUser: found.filter(({ sex }) => sex === '男').length,
      countFemaleUser: found.filter(({ sex }) => sex === '女').length,
      list: pageOf(found, page).map(({ userId, name, faceUrl }): CirclePatient => ({
        userId,
        username: name,
        userFaceUrl: faceUrl,
        tagList: tagsSeenBy(call, userId),
      })),
    };
  }),

  answer('outSocialCircle', 'POST', 't', 'socialCircleUser/', ({ socialCircleId, userIds }, call) => {
    const { circle, named } = patientsNamed(call, socialCircleId, userIds);
    for (const userId of named) circle.followers.delete(userId);
    return { success: true };
  }),

  operation<Invitation>('POST', 't', 'me/inviteEccCircle', ({ expertCircleId, socialCircleId, userIds }, call) => {
    // Looked up before the patients, so no invitation goes out unless the community is found for
    // this viewer.
    const { name } = ownCommunity(call, expertCircleId);
    for (const userId of patientsNamed(call, socialCircleId, userIds).named) {
      const extras = { jpushType: '16', circleId: String(expertCircleId) };
      notify(call.world, userId, extras, `${call.account.name}邀请您加入“${name}”`);
    }
    return { msg: '邀请成功' };
  }),

  operation<{ patientUserId: Id }>('POST', 't', 'me/healthAuthentication', ({ patientUserId }, { world, account }) => ({
    authentication: mayRead(world, account, Number(patientUserId)),
  })),
];
