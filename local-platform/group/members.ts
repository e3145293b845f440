/*
 * Shows doctors the patients of their communities and lets them act on these patients: message
 * them, note a name, add them to circles, prolong or end a membership. Both lists are built by
 * membersSeen, narrowed by tags, name or test values, and counted by countsOf. What a row holds
 * depends on who is looking, because notes and access to the health record belong to the viewing
 * doctor. Actions on several patients pass through patientsNamed, which refuses the whole request
 * if one of them isn't a member of a community that the doctor leads. Memberships, moves and notes
 * are shared with the rest of the program, so changes made here show elsewhere.
 */
import {
  type CircleMember,
  HealthPublic,
  type IndexCondition,
  IndexRule,
  type MemberCounts,
} from '../../src/common-modules/group/members/member';
import type { MemberServer } from '../../src/common-modules/group/members/member.server';
import type { TagChoice } from '../../src/common-modules/group/tags/tag';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, Refusal, answersFor, findOrRefuse, pageOf } from '../framework/operation';
import { indexDefinition } from '../dictionary/examinations';
import { ageOn } from '../framework/days';
import type { World } from '../framework/world';
import { isOpenTo } from '../health-record/access';
import { findRecord } from '../health-record/record';
import { notesOf } from '../health-record/patient-notes';
import { comparableValue } from '../health-record/values';
import { notify } from '../notifications';
import { accountOf } from '../people/accounts';
import { ownCommunity } from '../people/rights';
import { circlesFollowedBy } from '../social/records/circles';
import { type Community, communitiesLedBy, communityOf, isDoctorOf } from './records/communities';
import { extend, leaveCommunity, membersOf, membershipOf, memberships, moves } from './records/memberships';

const answer = answersFor<MemberServer>();

/** The members of a community as one of its doctors sees them. */
function membersSeen({ world, account: viewer }: Call, community: Community, tags?: TagChoice[] | null) {
  const { expertCircleId, circleType } = community;
  // The viewer's notes are spread into the row and supply fields such as tagList and memoName,
  // which the filters use later. changeCircleFlag is set while a move out of this community is
  // unanswered. The T00:00:00 makes Date.parse take local midnight; a bare date would be read as
  // UTC.
  const members = membersOf(world, community).map(({ userId, since, until, free }): CircleMember => {
    const { name = '', faceUrl } = accountOf(world, userId);
    return {
      userId,
      patientName: name,
      faceUrl,
      ...notesOf(world, viewer.userId, userId),
      healthPublic: isOpenTo(world, findRecord(world, userId), viewer.userId) ? HealthPublic.Open : HealthPublic.Closed,
      changeCircleFlag: moves(world).some(
        (move) => move.patientUserId === userId && move.from === expertCircleId && !move.state,
      ),
      createTimeStamp: Date.parse(`${since}T00:00:00`),
      endTimeStamp: Date.parse(`${until}T00:00:00`),
      endTime: until,
      joinByFree: free,
      expertCircleId,
      circleType,
    };
  });
  // Tag ids are compared as text, as they may arrive as numbers or strings. One matching tag is
  // enough, and a member without tags drops out. Null or an empty list means no filter.
  const sought = new Set((tags ?? []).map(({ tagId }) => String(tagId)));
  return sought.size
    ? members.filter(({ tagList }) => tagList?.some(({ tagId }) => sought.has(String(tagId))))
    : members;
}

/** The patients whom the doctor names by their ids, all of them members of a community that the doctor looks after. */
function patientsNamed({ world, account }: Call, ids: string): number[] {
  // Blank pieces go before the conversion, since Number('') would be 0. The Set removes repeats:
  // '12,,12,15' becomes 12 and 15, so nobody is messaged twice.
  const named = [...new Set(ids.split(',').filter(Boolean).map(Number))];
  const led = communitiesLedBy(world, account.userId);
  // Collects members over all the communities the doctor leads, so the named patients may come
  // from different ones.
  const patients = new Set(led.flatMap((community) => membersOf(world, community).map(({ userId }) => userId)));
  // One outsider refuses the whole list: if 12 is a member and 15 isn't, nothing happens for 12
  // either. An empty list is refused as well.
  if (!named.length || named.some((userId) => !patients.has(userId))) throw new Refusal('该患者不在您的智慧社区中');
  return named;
}

/** Creatinine, filtration rate, sugar and protein in the urine: what nephrologists look for. */
const filterIndexes = [1301, 1304, 1501, 1601].map((indexId) => indexDefinition(indexId)!);

/** Whether the newest value of every index fits. A patient without such a value, or with a closed record, does not. */
function fits(world: World, { userId, healthPublic }: CircleMember, conditions: IndexCondition[]): boolean {
  // Comes before the test for a closed record, so without conditions patients with closed records
  // stay in the list.
  if (!conditions.length) return true;
  if (healthPublic !== HealthPublic.Open) return false;
  const { reports } = findRecord(world, Number(userId));
  return conditions.every(({ indexId, type, charSequence, beginValue, endValue }) => {
    // find takes the first report with a value for this index, which is the newest as long as
    // reports are kept newest first. Two conditions may thus be judged by two different reports.
    const newest = reports.find(({ values }) => values[Number(indexId)]);
    const value = newest && comparableValue(indexDefinition(indexId)!, newest);
    if (value === undefined) return false;
    // A fixed value is compared as it stands; the rules below compare numbers, and a value that
    // isn't a number fails them.
    if (type === IndexRule.Fixed) return value === charSequence;
    // Greater and Less leave out the limit itself, while the range at the end includes both. A
    // value of 60 doesn't fit "greater than 60" but does fit 60 to 90.
    if (type === IndexRule.Greater) return Number(value) > Number(beginValue);
    if (type === IndexRule.Less) return Number(value) < Number(endValue);
    return Number(value) >= Number(beginValue) && Number(value) <= Number(endValue);
  });
}

/**
 * Counts rows, not people: in findUserListByDoctorIds a patient who belongs to two of the doctor's
 * communities has two rows. The sexes needn't add up to countUser: ten rows with 6 男, 3 女 and one
 * unset give 10, 6 and 3.
 */
function countsOf(world: World, members: CircleMember[]): MemberCounts {
  // Who has just registered has told neither.
  const count = (sex: string) => members.filter(({ userId }) => accountOf(world, userId).sex === sex).length;
  return { countUser: members.length, countMaleUser: count('男'), countFemaleUser: count('女') };
}

/**
 * Months and years are fixed numbers of days, whatever the calendar says. The key is what the
 * client sends back to saveExpandTimeSelect.
 */
const expandTimes = [
  { key: 1, value: '一周', days: 7 },
  { key: 2, value: '一个月', days: 30 },
  { key: 3, value: '三个月', days: 90 },
  { key: 4, value: '一年', days: 365 },
];

const memberOf = (world: World, userId: Id, circleId: Id) =>
  findOrRefuse(memberships(world), { userId, circleId }, '该患者不在智慧社区中');

export const memberOperations = [
  answer('circleMembersList', 'POST', 'g', 'circle/', ({ expertCircleId, tagArray }, call) => {
    const community = communityOf(call.world, expertCircleId);
    if (!isDoctorOf(community, call.account.userId)) throw new Refusal('您不是该智慧社区的医生');
    const members = membersSeen(call, community, tagArray);
    const guests = community.guests.map(({ doctorUserId }): CircleMember => {
      const { name = '', faceUrl } = accountOf(call.world, doctorUserId);
      return { userId: doctorUserId, patientName: name, faceUrl, identity: 2, expertCircleId };
    });
    // Counts cover the patients alone, although guests are appended to the data. With a tag filter
    // the guests are left out, since their rows carry no tags to match.
    return { ...countsOf(call.world, members), data: tagArray?.length ? members : [...members, ...guests] };
  }),

  answer('findUserListByDoctorIds', 'POST', 'g', 'circle/', (query, call) => {
    const led = communitiesLedBy(call.world, call.account.userId);
    // Joins the rows of the doctor's communities, then filters by name and by test values. The
    // name and the doctor's memo name are searched as one text, so either can match.
    const members = led
      .flatMap((community) => membersSeen(call, community, query.tagArray))
      .filter(({ patientName, memoName = '' }) => `${patientName} ${memoName}`.includes(query.queryName ?? ''))
      .filter((member) => fits(call.world, member, query.queryParam || []));
    // Counts are taken from the full result and paging comes after, so they don't change from page
    // to page.
    return { ...countsOf(call.world, members), users: pageOf(members, query) };
  }),

  answer('findIndexValueRange', 'POST', 'g', 'circle/', () =>
    filterIndexes.map(({ indexId, indexName, unit, range, words }) => ({
      indexId,
      indexName,
      indexUnit: unit,
      beginValue: range?.low,
      endValue: range?.high,
      charSequence: words,
    })),
  ),

  answer('outCircleByDoctor', 'POST', 'g', 'circle/', ({ expertCircleId, userId }, call) => {
    const community = ownCommunity(call, expertCircleId);
    const membership = membershipOf(call.world, Number(userId), community.expertCircleId);
    if (!membership) throw new Refusal('该患者不在智慧社区中');
    // A doctor can end a free membership, but one that was paid for is refused.
    if (!membership.free) throw new Refusal('付费加入的患者不能踢出');
    leaveCommunity(call.world, membership.userId, community.expertCircleId);
    return { success: true };
  }),

  answer('patientDetailInfo', 'POST', 'g', 'circle/', ({ userId }, { world, account }) => {
    const patient = accountOf(world, userId);
    const joined = memberships(world).filter((membership) => membership.userId === patient.userId);
    // Keeps the patient's memberships in communities where the caller is a doctor. They give the
    // right to look, and circleList is built from them, so the patient's other communities aren't
    // shown.
    const led = joined.filter(({ circleId }) => isDoctorOf(communityOf(world, circleId), account.userId));
    if (!led.length) throw new Refusal('该患者不在您的智慧社区中');
    return {
      name: patient.name,
      age: patient.birthday ? ageOn(patient.birthday) : undefined,
      gendor: patient.sex,
      faceUrl: patient.faceUrl,
      healthPublic: isOpenTo(world, findRecord(world, patient.userId), account.userId)
        ? HealthPublic.Open
        : HealthPublic.Closed,
      circleList: led.map(({ circleId, since, until }) => {
        const { name, faceUrl } = communityOf(world, circleId);
        return { circleId, circleName: name, circleFaceUrl: faceUrl, createTime: since, endTime: until };
      }),
    };
  }),

  answer('sendMessage', 'POST', 'g', 'circle/', ({ message, patientUserId, patientUserIds }, call) => {
    const text = `${call.account.name}医生提醒您：${message}`;
    // A single id is turned into text and takes the same checks as a list. If neither is given,
    // the text 'undefined' becomes NaN, which matches no member and is refused.
    for (const userId of patientsNamed(call, patientUserIds ?? String(patientUserId))) {
      notify(call.world, userId, { jpushType: '3' }, text);
    }
  }),

  answer('addSocialCircleBatch', 'POST', 'g', 'circle/', ({ patientUserIds, socialCircleIds }, call) => {
    const patients = patientsNamed(call, patientUserIds);
    const followed = circlesFollowedBy(call.world, call.account.userId);
    // Every circle is looked up before the first patient is added, so one that the doctor doesn't
    // follow refuses the request with nothing changed.
    const circles = socialCircleIds
      .split(',')
      .map((circleId) => findOrRefuse(followed, { circleId }, '您没有关注该交流圈'));
    for (const { followers } of circles) for (const userId of patients) followers.add(userId);
    return { success: true };
  }),

  answer('updateMemoName', 'POST', 'g', 'circle/', ({ patientId, memoName }, { world, account }) => {
    // Written into the caller's own notes on this patient, so another doctor's memo name isn't
    // affected.
    notesOf(world, account.userId, accountOf(world, patientId).userId).memoName = memoName;
  }),

  answer('getMemberExpandTime', 'POST', 'g', 'circle/', ({ patientUserId, expertCircleId }, { world, account }) => {
    if (!isDoctorOf(communityOf(world, expertCircleId), account.userId)) throw new Refusal('您不是该智慧社区的医生');
    return { memberExpiredTime: memberOf(world, patientUserId, expertCircleId).until };
  }),

  answer('expandTimeSelect', 'POST', 'g', 'circle/', () => ({
    list: expandTimes.map(({ key, value }) => ({ key, value })),
  })),

  answer(
    'saveExpandTimeSelect',
    'POST',
    'g',
    'circle/',
    ({ selectKey, expertCircleId, patientUserId }, { world, account }) => {
      // Looks up the key first, so an unknown choice is refused before the membership is touched;
      // key 2, for example, extends it by 30 days.
      const { days } = findOrRefuse(expandTimes, { key: selectKey }, '请选择延长的时间');
      if (!isDoctorOf(communityOf(world, expertCircleId), account.userId)) throw new Refusal('您不是该智慧社区的医生');
      extend(memberOf(world, patientUserId, expertCircleId), days);
    },
  ),
];
