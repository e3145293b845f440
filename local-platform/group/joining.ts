/*
 * Carries people into communities: patients apply, buy or renew a year, or are moved from one
 * community to another, and doctors join as guests. An application goes from Pending to Agreed or
 * refused by decide; an agreed one lets the patient order a place, and admit then marks it Passed.
 * A move starts in changeCircle and ends as MOVED or REFUSED. The purchases meet in sellPlace,
 * which checks the price and gives sell a callback that admits the buyer and credits the owner.
 * Handlers therefore check the right to buy before sellPlace, while membership changes inside the
 * callback.
 */
import type { GuestServer } from '../../src/common-modules/group/guests/guest.server';
import type { MembershipServer } from '../../src/common-modules/group/communities/membership.server';
import {
  ApplyState,
  ChangeCircleState,
  type CircleApplication,
} from '../../src/common-modules/group/communities/membership';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { OrderType, type PlacedOrder } from '../../src/core/payment/payment';
import { CircleType } from '../../src/shared/conversation/conversation';
import { type Call, Refusal, answersFor, findOrRefuse, forEverybody } from '../framework/operation';
import type { World } from '../framework/world';
import { now } from '../framework/days';
import { earn } from '../money';
import { markRead, notify } from '../notifications';
import { accountOf, findAccount, isVerified } from '../people/accounts';
import { communitiesOwnedBy, ownCommunity } from '../people/rights';
import { checkCode } from '../people/login';
import { circleSeenBy, mainCircles } from './circle-view';
import { type Community, communityOf, isDoctorOf } from './records/communities';
import {
  type Application,
  applicationOf,
  applications,
  isExpired,
  joinCommunity,
  leaveCommunity,
  memberCount,
  membershipOf,
  moves,
} from './records/memberships';
import { sell } from './sell';

const answer = answersFor<GuestServer & MembershipServer>();

/** An application as the patient and the community's doctor get it. */
function applicationSeen(world: World, application: Application): CircleApplication {
  // Takes patientUserId out of the rest, so the reply carries the patient's name and picture but
  // not the user id.
  const { circleId, patientUserId, ...rest } = application;
  const { name, ownerId } = communityOf(world, circleId);
  const { name: patientName, faceUrl: patientFaceUrl } = accountOf(world, patientUserId);
  return { ...rest, circleId, circleName: name, doctorId: ownerId, patientName, patientFaceUrl };
}

/** How a move ends. */
const MOVED = 2;
/**
 * Both endings must lie above ChangeCircleState.Agreed, because the handlers recognise a finished
 * move by a state greater than that.
 */
const REFUSED = 3;

/**
 * Searches by patient as well as by id, so another patient's move is refused in the same words as
 * one that doesn't exist.
 */
const ownMove = ({ world, account: { userId } }: Call, id: number | string) =>
  findOrRefuse(moves(world), { id, patientUserId: userId }, '该转群记录不存在');

/** Lets the buyer in, and tells the community's doctor. */
function admit({ world, account }: Call, community: Community) {
  const application = applicationOf(world, account.userId, community.expertCircleId);
  // Uses up the owner's consent: mayComeIn accepts Agreed alone, so a Passed application doesn't
  // open the community a second time. An application in another state, such as one still pending
  // where no review is needed, stays untouched.
  if (application?.state === ApplyState.Agreed) application.state = ApplyState.Passed;
  // Has to be read before joinCommunity, or a newcomer would be announced to the owner as a
  // renewal. A membership that has run out can still be found here, so a returning patient counts
  // as renewing.
  const did = membershipOf(world, account.userId, community.expertCircleId) ? '续费' : '加入';
  joinCommunity(world, account.userId, community);
  const extras = { jpushType: '11', circleId: String(community.expertCircleId) };
  notify(world, community.ownerId, extras, `${account.name}已${did}“${community.name}”`);
}

interface Place {
  community: Community;
  subject: string;
  /** What it costs, and what the buyer has read. */
  yuan: number;
  money?: number | string;
  /** Done before the buyer comes in. */
  first?: () => void;
}

/** A year in a community, whose price is all the owner's. */
function sellPlace(call: Call, { community, subject, yuan, money = yuan, first }: Place): PlacedOrder {
  // Number makes '300' equal to a price of 300, while a buyer who has read 280 gets a message
  // instead of an order. If money is left out, the default makes the test pass and the current
  // price applies.
  if (Number(money) !== yuan) return { msg: '费用有变化，请核对后再支付' };
  // The steps in the callback run in this order: first, which for a move ends the old membership,
  // then admit, then the owner's income.
  return sell(call, OrderType.JoinCommunity, subject, yuan, () => {
    first?.();
    admit(call, community);
    const what = { subject: '社区年费', community: community.name, share: 0 };
    // Converts to whole hundredths. Math.round is needed because 19.9 * 100 comes out as
    // 1989.9999999999998.
    earn(call, community.ownerId, Math.round(yuan * 100), what);
  });
}

/** The owner has agreed, where the owner is to be asked. */
const mayComeIn = ({ world, account }: Call, { withReview, expertCircleId }: Community) =>
  !withReview || applicationOf(world, account.userId, expertCircleId)?.state === ApplyState.Agreed;

function decide(call: Call, id: number | string, state: ApplyState) {
  const { world, account } = call;
  // The lookup, the owner's right and the Pending test come before the change, so a refusal leaves
  // the application as it was and sends no notice.
  const application = findOrRefuse(applications(world), { id }, '该申请不存在');
  const { name } = ownCommunity(call, application.circleId);
  if (application.state !== ApplyState.Pending) throw new Refusal('该申请已处理');
  // The request may carry the state as text. Stored like that, it would fail the strict
  // comparisons with ApplyState here, in admit and in mayComeIn, and an agreement would be
  // announced as a refusal.
  application.state = Number(state);
  const said = application.state === ApplyState.Agreed ? '同意' : '拒绝';
  const extras = { jpushType: '15', applyCircleId: String(application.id) };
  notify(world, application.patientUserId, extras, `${account.name}医生${said}了您加入“${name}”的申请`);
}

/** Applications to join, moves between communities, and what both cost. */
export const joiningOperations = [
  answer('applyCircleDetail', 'POST', 'g', 'circle/', ({ applyCircleId }, { world, account }) => {
    const found = findOrRefuse(applications(world), { id: applyCircleId }, '该申请不存在');
    // The patient who applied and the community's owner may read an application. Others get the
    // same refusal as for an unknown id, which doesn't tell them that it exists.
    const isOwner = communityOf(world, found.circleId).ownerId === account.userId;
    if (!isOwner && found.patientUserId !== account.userId) throw new Refusal('该申请不存在');
    return applicationSeen(world, found);
  }),

  answer('applyCircleList', 'POST', 'g', 'circle/', ({ circleId, state = ApplyState.Pending }, call) => {
    const { world } = call;
    // Filtering uses the community's stored id, since the comparison below is strict and the
    // request's id may be text. Without a state, the pending applications are listed.
    const { expertCircleId } = ownCommunity(call, circleId);
    return applications(world)
      .filter((found) => found.circleId === expertCircleId && found.state === Number(state))
      .map((found) => applicationSeen(world, found));
  }),

  answer('applyCircleByPatient', 'POST', 'g', 'circle/', ({ applyReason, expertCircleId }, { world, account }) => {
    const community = communityOf(world, expertCircleId);
    const { userId: patientUserId } = account;
    const { expertCircleId: circleId, ownerId, name } = community;
    if (isDoctorOf(community, patientUserId)) return { success: false, msg: '您是该社区的医生' };
    // With a limit of 200, the 200th member still gets in and the next is turned away. An
    // application reserves no place, so createExpertCircleOrderMain counts again.
    if (memberCount(world, community) >= community.maxPatientNumber) return { success: false, msg: '该社区人数已满' };
    // An application that applicationOf still finds blocks a second one, whatever its state.
    if (applicationOf(world, patientUserId, circleId)) return { success: false, msg: '您已提交过申请' };
    // The same id goes into the record and into the notice, which lets the doctor open the
    // application through applyCircleDetail.
    const id = world.newId();
    const applyTime = now();
    applications(world).push({ id, circleId, patientUserId, applyReason, applyTime, state: ApplyState.Pending });
    notify(world, ownerId, { jpushType: '15', applyCircleId: String(id) }, `${account.name}申请加入“${name}”`);
    return { success: true, msg: '申请成功，请等待医生审核' };
  }),

  answer('applyCircleByDoctor', 'POST', 'g', 'circle/', (decision, call) => {
    // Runs the checks of decide for one id after another. An id that is listed twice is refused
    // the second time, being no longer pending.
    if ('ids' in decision) decision.ids.forEach((id) => decide(call, id, decision.batchState));
    else decide(call, decision.id, decision.state);
    return { success: true, msg: '操作成功' };
  }),

  answer('createExpertCircleOrderMain', 'POST', 'g', 'circle/', ({ expertCircleId, money }, call) => {
    const { world, account } = call;
    const community = communityOf(world, expertCircleId);
    if (isDoctorOf(community, account.userId)) return { msg: '您是该社区的医生' };
    const membership = membershipOf(world, account.userId, community.expertCircleId);
    // A membership that has run out doesn't stand in the way; its holder may buy here like a
    // newcomer. One that is still running is renewed through createExpandOrderMain.
    if (membership && !isExpired(membership)) return { msg: '您已经加入过此智慧社区' };
    if (memberCount(world, community) >= community.maxPatientNumber) return { msg: '该社区人数已满' };
    if (!mayComeIn(call, community)) return { msg: '请先申请加入该社区' };
    const subject = `加入“${community.name}”一年`;
    return sellPlace(call, { community, subject, yuan: community.feePerYear, money });
  }),

  answer('createExpandOrderMain', 'POST', 'g', 'circle/', ({ expertCircleId, money }, call) => {
    const community = communityOf(call.world, expertCircleId);
    const membership = membershipOf(call.world, call.account.userId, community.expertCircleId);
    if (!membership) return { msg: '您还不是社区成员' };
    // A running membership is renewed without asking the owner. Once it has expired, a community
    // with review wants an agreed application again.
    if (isExpired(membership) && !mayComeIn(call, community)) return { msg: '请先申请加入该社区' };
    const subject = `续费“${community.name}”一年`;
    return sellPlace(call, { community, subject, yuan: community.feePerYear, money });
  }),

  answer('myChangeCircleList', 'POST', 'g', 'circle/', (_params, { world, account }) => ({
    ownerCircleList: communitiesOwnedBy(world, account.userId)
      // Nobody is a member of an inquiry room.
      .filter(({ circleType }) => circleType !== CircleType.InquiryRoom)
      .map((community) => circleSeenBy(world, community, account)),
  })),

  answer('changeCircle', 'POST', 'g', 'circle/', (request, call) => {
    const { world, account } = call;
    const to = communityOf(world, request.toCircleId);
    // Brings both forms of the request into one shape. The array names a source community for each
    // patient; the other form has one source for all, so '7,9' from community 3 becomes 7 from 3
    // and 9 from 3.
    const members =
      'array' in request
        ? request.array.map(({ userId, expertCircleId }) => ({ userId, from: expertCircleId }))
        : request.patientUserIds.split(',').map((userId) => ({ userId, from: request.fromCircleId }));
    // All of them or none.
    const asked = members.map(({ userId, from: fromId }) => {
      const from = communityOf(world, fromId);
      // Being a doctor of the source is enough, but the target must be the caller's own community.
      if (!isDoctorOf(from, account.userId) || to.ownerId !== account.userId) throw new Refusal('您不能转移该患者');
      // Compares the records, not the requested ids, which relies on communityOf returning the
      // same object for the same community.
      if (from === to) throw new Refusal('患者已在该社区中');
      const patient = accountOf(world, userId);
      // From a conversation in the community that the patient has left, say: another year would come of it.
      if (membershipOf(world, patient.userId, to.expertCircleId)) {
        throw new Refusal(`${patient.name}已在“${to.name}”中`);
      }
      // Passes on the stored ids, because moves are later matched strictly against them, for
      // instance for changeCircleFlag in members.ts.
      return { patientUserId: patient.userId, from: from.expertCircleId };
    });
    // Writing starts once the whole list has passed the checks above; a refusal there has thrown
    // before any record or notice was made. Nobody changes community yet: each patient gets an
    // open move to answer.
    for (const { patientUserId, from } of asked) {
      const id = world.newId();
      moves(world).push({ id, patientUserId, from, to: to.expertCircleId, state: ChangeCircleState.NotAnswered });
      const extras = { jpushType: '12', changeCircleRecordId: String(id) };
      notify(world, patientUserId, extras, `${account.name}医生邀请您转入“${to.name}”`);
    }
    return { success: true, msg: '已提交，等待患者确认' };
  }),

  answer('createChangeCircleOrderMain', 'POST', 'g', 'circle/', ({ changeCircleRecordId, money }, call) => {
    const { world, account } = call;
    const move = ownMove(call, changeCircleRecordId);
    // A move that is merely Agreed still passes, so a patient who didn't finish paying can ask for
    // the order again.
    if (move.state > ChangeCircleState.Agreed) return { msg: '该转群已处理' };
    const [from, to] = [communityOf(world, move.from), communityOf(world, move.to)];
    // Whoever was asked twice would pay again.
    if (membershipOf(world, account.userId, move.to)) return { msg: '您已经加入过此智慧社区' };
    move.state = ChangeCircleState.Agreed;
    // Handed to sellPlace to run with the purchase, not now: until then the patient keeps the old
    // membership and the move can still be rejected.
    const first = () => {
      move.state = MOVED;
      leaveCommunity(world, account.userId, move.from);
      // The main doctor stays the one.
      if (mainCircles(world).get(account.userId) === move.from) mainCircles(world).set(account.userId, move.to);
    };
    // The patient pays the difference in yearly fees: from 300 to 500 costs 200, from 500 to 300
    // costs 0 and nothing is paid back. changeCirclePage shows diffMoney by the same formula; if
    // they drifted apart, a patient confirming the shown amount would be turned down by sellPlace.
    const yuan = Math.max(0, to.feePerYear - from.feePerYear);
    return sellPlace(call, { community: to, subject: `转入“${to.name}”`, yuan, money, first });
  }),

  answer('rejectChangeCircle', 'POST', 'g', 'circle/', ({ changeCircleRecordId }, call) => {
    const move = ownMove(call, changeCircleRecordId);
    if (move.state > ChangeCircleState.Agreed) return { success: false, msg: '该转群已处理' };
    move.state = REFUSED;
    return { success: true, msg: '已拒绝' };
  }),

  answer('changeCirclePage', 'POST', 'g', 'circle/', ({ changeCircleRecordId }, call) => {
    const { from, to, state } = ownMove(call, changeCircleRecordId);
    const [before, after] = [communityOf(call.world, from), communityOf(call.world, to)];
    const doctor = accountOf(call.world, before.ownerId).name;
    return {
      info: {
        msg: `${doctor}医生邀请您从“${before.name}”转入“${after.name}”，请确认`,
        beforeCircleName: before.name,
        beforeCircleFaceUrl: before.faceUrl,
        beforeCircleMoney: before.feePerYear,
        afterCircleId: after.expertCircleId,
        afterCircleName: after.name,
        afterCircleFaceUrl: after.faceUrl,
        afterCircleMoney: after.feePerYear,
        diffMoney: Math.max(0, after.feePerYear - before.feePerYear),
        changeCircleState: state,
      },
    };
  }),

  forEverybody(
    answer(
      'joinAssistant',
      'POST',
      'g',
      'circle/',
      ({ circleId, circleDoctorRoleId, phone, verificationCode = '' }, call) => {
        const { world } = call;
        const community = communityOf(world, circleId);
        // Comes before the account lookup, so the answer that a number isn't registered is given
        // after the code has been checked.
        if (phone) checkCode(call, phone, verificationCode);
        // A phone decides whose account joins, even if somebody else is logged in. Without one it
        // is the caller's, who may be missing because this operation is open to everybody; the
        // next line then answers 401.
        const account = phone ? findAccount(world, (found) => found.phone === phone) : call.account;
        if (!account && !phone) throw new Refusal('', 401);
        if (!account) return { code: -1, msg: '该手机号未注册' };
        if (account.roleType === UserRoleType.Patient) return { code: -1, msg: '仅专业用户可以成为嘉宾医生' };
        // A guest reads what the members have opened to the community, and anybody can call the own account a doctor's.
        if (!isVerified(account)) return { code: -1, msg: '完成医生认证后才能成为嘉宾医生' };
        if (isDoctorOf(community, account.userId)) return { code: -1, msg: '您已在该智慧社区中' };
        // The role falls back to 1 and is stored as a number, since getAssistantList compares it
        // strictly with the role ids. The isDoctorOf test above keeps a doctor from being entered
        // twice.
        community.guests.push({ doctorUserId: account.userId, roleId: Number(circleDoctorRoleId ?? 1) });
        const extras = { jpushType: '11', circleId: String(community.expertCircleId) };
        notify(world, community.ownerId, extras, `${account.name}医生已成为智慧社区“${community.name}”的嘉宾医生`);
        return { code: 0 };
      },
    ),
  ),

  answer('updateInvitedMsgRead', 'POST', 'g', 'circle/', (_params, { world, account }) =>
    markRead(world, account.userId, ({ jpushType }) => jpushType === '10'),
  ),
];
