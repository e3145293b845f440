/** Where the links lead that the app shares, and which of their values the page needs. */
const pages = new Map([
  ['group-viewer', ['expertCircleId', 'viewerRole']],
  ['guest-invite-information', ['expertCircleId', 'roleId', 'roleName']],
  ['join-group', ['groupId', 'inviteType']],
  ['social-info', ['socialCircleId']],
]);

interface SharedLink {
  address: string;
  params?: Record<string, string>;
  needsLogin: boolean;
}

/** The page that the web address names, as in "index.html?module=group-viewer&expertCircleId=501&viewerRole=patient". */
export function sharedLink(search: string): SharedLink | undefined {
  const query = new URLSearchParams(search);
  const module = query.get('module') ?? '';
  if (module === 'invite-app') return appInvitation(query);
  const params = Object.fromEntries(pages.get(module)?.map((name) => [name, query.get(name) ?? '']) ?? []);
  const values = Object.values(params);
  if (!values.length || !values.every((value) => value)) return undefined;
  if (module === 'social-info') return { address: 'social/social-info', params, needsLogin: true };
  // A doctor who is invited proves a phone number on the page itself, and may have no account in this browser.
  const needsLogin = module === 'group-viewer';
  if (module === 'join-group') return { address: 'multi-disciplinary-team/member-wechat-inform', params, needsLogin };
  return { address: ['group', module, ...values.map(encodeURIComponent)].join('/'), needsLogin };
}

/** Whoever is invited into the app has no account yet. The page does without any of its values. */
function appInvitation(query: URLSearchParams): SharedLink {
  const given = ['origin', 'recommenderUserId', 'orgId'].filter((name) => query.get(name));
  const params = Object.fromEntries(given.map((name) => [name, query.get(name)!]));
  return { address: 'my-info/invite-app/wechat-share', params, needsLogin: false };
}
