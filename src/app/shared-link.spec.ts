/*
 * Feeds query strings to `sharedLink` and checks the page address, its params and whether a login
 * is needed, or that no page is found.
 */
import { sharedLink } from './shared-link';

// Values are decoded from the query and encoded again for the path, so raw and encoded names end
// alike. The slash in the second name becomes %2F and does not split the segment.
it.each([
  ['?module=group-viewer&expertCircleId=501&viewerRole=patient', 'group/group-viewer/501/patient', true],
  [
    // As the app writes it, and as a browser may send it on.
    '?module=guest-invite-information&expertCircleId=501&roleId=3&roleName=随访/营养',
    'group/guest-invite-information/501/3/%E9%9A%8F%E8%AE%BF%2F%E8%90%A5%E5%85%BB',
    false,
  ],
  [
    '?module=guest-invite-information&expertCircleId=501&roleId=3&roleName=%E8%90%A5%E5%85%BB%E5%B8%88',
    'group/guest-invite-information/501/3/%E8%90%A5%E5%85%BB%E5%B8%88',
    false,
  ],
])('the link %s leads to %s', (search, address, needsLogin) => {
  expect(sharedLink(search)).toEqual({ address, needsLogin });
});

// The '0' is a text that is not empty, so it passes as a given value.
it('the invitation into a team of doctors needs no login either', () => {
  expect(sharedLink('?module=join-group&groupId=801&inviteType=0')).toEqual({
    address: 'multi-disciplinary-team/member-wechat-inform',
    params: { groupId: '801', inviteType: '0' },
    needsLogin: false,
  });
});

it('a circle that somebody shares opens after the login', () => {
  const params = { socialCircleId: '61' };
  expect(sharedLink('?module=social-info&socialCircleId=61')).toEqual({
    address: 'social/social-info',
    params,
    needsLogin: true,
  });
});

it('the invitation into the app names who has sent it, as far as it says so', () => {
  const address = 'my-info/invite-app/wechat-share';
  expect(sharedLink('?module=invite-app&origin=tarsel&recommenderUserId=2001&orgId=10')).toEqual({
    address,
    params: { origin: 'tarsel', recommenderUserId: '2001', orgId: '10' },
    needsLogin: false,
  });
  // An empty value and a name without "=" both read as '', and are left out.
  expect(sharedLink('?module=invite-app&recommenderUserId=&orgId')).toEqual({ address, params: {}, needsLogin: false });
});

// One missing value, here `viewerRole`, is enough to refuse a link. 'toString' finds nothing
// because the pages are kept in a Map, not in a plain object.
it.each(['', '?open=tabs', '?module=elsewhere&id=1', '?module=group-viewer&expertCircleId=501', '?module=toString'])(
  'the address "%s" names no page',
  (search) => expect(sharedLink(search)).toBeUndefined(),
);
