/** Where the links lead that the app shares, and which of their values stand in the address. */
const pages = new Map([
  ['group-viewer', ['expertCircleId', 'viewerRole']],
  ['guest-invite-information', ['expertCircleId', 'roleId', 'roleName']],
]);

/** The page that the web address names, as in "index.html?module=group-viewer&expertCircleId=501&viewerRole=patient". */
export function sharedLink(search: string): { address: string; needsLogin: boolean } | undefined {
  const query = new URLSearchParams(search);
  const module = query.get('module') ?? '';
  const values = pages.get(module)?.map((name) => query.get(name));
  if (!values?.every((value) => value)) return undefined;
  const address = ['group', module, ...values.map((value) => encodeURIComponent(value!))].join('/');
  // A doctor who is invited proves a phone number on the page itself, and may have no account in this browser.
  return { address, needsLogin: module !== 'guest-invite-information' };
}
