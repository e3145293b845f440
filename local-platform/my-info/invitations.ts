/*
 * Remembers which user recommended which phone number, and tells invited users who that was. The
 * phone number is the only key: an invitation can be saved without an account, and is found later
 * through the number the account holds. A change of an account's number therefore has to pass
 * through `keepInvitation`, or the inviter is lost.
 */
import type {
  AppInvitation,
  InviteRelationServer,
} from '../../src/common-modules/my-info/modules/invite-app/invite-relation.server';
import type { MyInfoServer } from '../../src/common-modules/my-info/my-info.server';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor, openOperation } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { accountOf } from '../people/accounts';

const answer = answersFor<InviteRelationServer>();

/** Who has come by whose invitation, by the phone number that they left or have registered with. */
const invitations = worldPart((): Pick<AppInvitation, 'phone' | 'recommenderUserId'>[] => [
  { phone: '13800001001', recommenderUserId: 2001 },
]);

export const recommenderOf = (world: World, ofPhone: string | undefined): Id | undefined =>
  invitations(world).find(({ phone }) => phone === ofPhone)?.recommenderUserId;

/** Who changes the phone number has still been invited. */
export function keepInvitation(world: World, formerPhone: string | undefined, phone: string) {
  // Needs the number from before the change, as the entry is still filed under it. Without an
  // entry nothing happens. Afterwards the new number counts as invited and the former one can be
  // invited again.
  const invitation = invitations(world).find((item) => item.phone === formerPhone);
  if (invitation) invitation.phone = phone;
}

export const invitationOperations = [
  answersFor<MyInfoServer>()('getInviterInfo', 'POST', 'h', 'inviteRelation/', (_params, { world, account }) => {
    const recommenderUserId = recommenderOf(world, account.phone);
    // Without an inviter the reply carries the flag alone, and no `msg`.
    if (!recommenderUserId) return { inviterInfoFlag: false };
    return { inviterInfoFlag: true, msg: `您的邀请人：${accountOf(world, recommenderUserId).name}` };
  }),

  answer('getAdvertisedQRCode', 'POST', 'h', 'inviteRelation/', () => ({
    code: 0,
    qrCode: '/api/i/demo/qr-code.svg',
  })),

  openOperation<AppInvitation, InviteRelationServer['saveAdvertisedRelationAnon']>(
    'POST',
    'h',
    'inviteRelation/saveAdvertisedRelationAnon',
    ({ phone, recommenderUserId }, { world }) => {
      // A 1 and exactly ten more digits: "13800001001" passes, "+8613800001001" does not. Failures
      // are told by code -1 in the reply here, not by a `Refusal`.
      if (!/^1\d{10}$/.test(phone)) return { code: -1, msg: '手机号码格式不正确' };
      // The first invitation stands: a second one for the same number is turned down, whoever
      // recommends.
      if (invitations(world).some((invitation) => invitation.phone === phone)) {
        return { code: -1, msg: '该手机号已被邀请' };
      }
      invitations(world).push({ phone, recommenderUserId });
      // Here the app lies beside the platform, and there is nothing to install.
      return { code: 0, download_app_url: '/' };
    },
  ),
];
