/*
 * Founds, edits, renames and deletes communities for their owners. Founding and editing share
 * save, which branches on whether the form carries an expertCircleId and takes its field values
 * from settingsOf. Changes to an existing community go through ownCommunity and are written
 * straight onto the object it returns, so there is no separate step that stores them.
 */
import type { CommunityServer } from '../../src/common-modules/group/communities/community.server';
import type { CreateGroupData, CustomizedInfo } from '../../src/common-modules/group/communities/community';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { CircleType } from '../../src/shared/conversation/conversation';
import { type Call, Refusal, answersFor } from '../framework/operation';
import { isVerified } from '../people/accounts';
import { ownCommunity } from '../people/rights';
import { type Community, communities, newCommunity } from './records/communities';
import { memberCount } from './records/memberships';

const answer = answersFor<CommunityServer>();

/** What the form names otherwise than the community. Typed line breaks are stored as markup. */
function settingsOf(form: CreateGroupData): Partial<Community> {
  // The pair \r\n is tried first, so a Windows line break gives one <br/> and not two. A missing
  // text becomes an empty string.
  const markup = (text = '') => text.replace(/\r\n|[\r\n]/g, '<br/>');
  // Left out where the last one was deleted.
  const columns = JSON.parse(form.jsonArrStr || '[]') as CustomizedInfo[];
  const numbers = {
    feePerYear: form.feePerYear,
    freeQuestionNumber: form.freeQuestionNumber,
    extraFeePerQuestion: form.extraFeePerQuestion,
    askAgainNumber: form.askAgainNumber,
    askAgainTime: form.askAgainTime,
    maxPatientNumber: form.maxPatientNumber,
  };
  // Numbers that the form leaves out are dropped here, so that Object.assign in save does not
  // overwrite stored ones with undefined. Those sent empty or unreadable become 0 below.
  const sent = Object.entries(numbers).filter(([, value]) => value !== undefined);
  // Unlike the numbers, name, introduce, withReview and customizedInfos are set each time, so a
  // form without them clears what was there. An empty faceUrl is skipped and the old picture
  // stays.
  return {
    ...Object.fromEntries(sent.map(([name, value]) => [name, Number(value) || 0])),
    name: form.circleName,
    introduce: markup(form.introduce),
    withReview: !!form.joinCheckFlag,
    ...(form.circleFaceUrl && { faceUrl: form.circleFaceUrl }),
    customizedInfos: columns.map(({ title, description }) => ({ title, description: markup(description) })),
  };
}

function save(call: Call, form: CreateGroupData) {
  // Checked before either branch, so a form without a name changes nothing.
  if (!form.circleName) throw new Refusal('请输入社区名称');
  // Editing returns here, before the check for a verified doctor, which applies to founding alone.
  if (form.expertCircleId) {
    const community = ownCommunity(call, form.expertCircleId);
    Object.assign(community, settingsOf(form));
    return { expertCircleId: community.expertCircleId };
  }
  const { world, account } = call;
  if (account.roleType !== UserRoleType.Doctor || !isVerified(account)) {
    throw new Refusal('完善医生认证信息后，才能创建智慧社区');
  }
  const created = newCommunity(world.newId(), account.userId, form.circleName, settingsOf(form));
  communities(world).push(created);
  return { expertCircleId: created.expertCircleId };
}

/** What doctors are advised to ask a year for a community, in yuan, by their position. */
const suggestedFees = new Map<string | undefined, number>([
  ['主任医师', 300],
  ['副主任医师', 200],
]);

/** Founding a community, and changing what its owner may change. */
export const settingsOperations = [
  answer('getDefaultCreateCircleCharge', 'POST', 'g', 'circle/', (_params, { account }) => ({
    defaultCreateCircleCharge: suggestedFees.get(account.positionValue) ?? 100,
    doctorCreateCircleCharge: 365,
  })),

  answer('expertCircle', 'POST', 'g', 'circle/', (form, call) => save(call, form)),

  answer('updateCircle', 'POST', 'g', 'circle/', (form, call) => {
    // The type is checked before save, which would edit a community of another type just as
    // readily.
    if (ownCommunity(call, form.expertCircleId).circleType !== CircleType.InquiryRoom)
      throw new Refusal('该图文问诊室不存在');
    return save(call, form);
  }),

  answer('updateCircleName', 'POST', 'g', 'circle/', ({ expertCircleId, circleName }, call) => {
    ownCommunity(call, expertCircleId).name = circleName;
  }),

  answer('deleteExpertCircle', 'POST', 'g', 'circle/', ({ expertCircleId }, call) => {
    const community = ownCommunity(call, expertCircleId);
    // Only a count of 0 lets the deletion go on.
    if (memberCount(call.world, community)) throw new Refusal('该群还有成员，不能删除');
    const all = communities(call.world);
    // The stored array is changed in place. indexOf compares by identity, so ownCommunity has to
    // return the stored object itself: for a copy it would give -1, and splice would remove the
    // last community instead.
    all.splice(all.indexOf(community), 1);
  }),

  answer('getQAAssignmentType', 'POST', 'g', 'circle/', ({ eccCircleId }, call) => ({
    qaAssignmentType: ownCommunity(call, eccCircleId).qaAssignmentType,
  })),

  answer('updateQAAssignmentType', 'POST', 'g', 'circle/', ({ eccCircleId, qaAssignmentType }, call) => {
    // Converted because the form's value may arrive as text.
    ownCommunity(call, eccCircleId).qaAssignmentType = Number(qaAssignmentType);
    return { success: true, msg: '设置成功' };
  }),
];
