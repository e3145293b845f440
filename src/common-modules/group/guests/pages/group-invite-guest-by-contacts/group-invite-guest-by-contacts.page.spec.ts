/*
 * Enters the contacts page with a stubbed address book, taps the invite button and compares the
 * number sent with the one written.
 */
import { setStage } from '@core/testing/stage';
import type { PhoneBridge } from '@phone-bridge/phone-bridge';
import { GroupInviteGuestByContactsPage } from './group-invite-guest-by-contacts.page';

afterEach(() => delete window.phoneBridge);

// "+86 138-0000-2002" is first cut to 8613800002002; 86 then goes because 1 and ten digits follow.
// The landline begins with 05, so it keeps all its digits.
it.each([
  ['138 0000 2002', '13800002002'],
  ['+86 138-0000-2002', '13800002002'],
  ['0086 13800002002', '13800002002'],
  ['0571-8600 1234', '057186001234'],
])('invites %s by the digits alone', async (value, phone) => {
  const contacts = { find: async () => [{ name: '陈思远', phoneNumbers: [{ value }] }] };
  // Set before the page is entered, because entering reads the contacts.
  window.phoneBridge = { contacts } as unknown as PhoneBridge;
  const params = { circleDoctorRoleId: 1, circleId: 501 };
  const stage = setStage(GroupInviteGuestByContactsPage, {
    params,
    replies: { 'circle/inviteAssistant': { code: 0 } },
  });
  await stage.enter();
  stage.element.querySelector<HTMLElement>('ion-item ion-button')!.click();
  await stage.settle();
  // Exactly one invitation and one message: a second of either would fail.
  expect([stage.sent('circle/inviteAssistant'), stage.told]).toEqual([[{ ...params, phone }], ['邀请成功']]);
});
