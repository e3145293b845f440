import type { ActivatedRouteSnapshot } from '@angular/router';
import type { NavigationEntry, ShownPage } from './history-stack';

/*
 * The screen framework keeps one view an address: opening an address again would show the page that is open already. So
 * a repeated address gets a mark, "/group/question-detail;n=2", which only the router and the framework see.
 */

export function withoutMarks(address: string): string {
  return address.replace(/;n=\d+/g, '');
}

/** The address that gives a page a view of its own beside the pages that are open. */
export function ownAddress(url: string, open: readonly NavigationEntry[]): string {
  const path = url.split(/[?#]/)[0]!;
  const taken = open
    // A tab shell stays the only one: its addresses lead back to it.
    .filter(({ address, page }) => address && !page?.tabs.length)
    .map(({ address }) => `${address!.split(/[?#]/)[0]}/`);

  let own = path;
  // Pages further down the path count too, since it may redirect to one ("/group" to "/group/group-home").
  for (let n = 2; taken.some((other) => other.startsWith(`${own}/`)); n++) own = `${path};n=${n}`;
  return own + url.slice(path.length);
}

/** The page that the app's own outlet shows. */
export function shownPage(root: ActivatedRouteSnapshot): ShownPage | undefined {
  let route = root.firstChild;
  while (route && !route.component) route = route.firstChild;
  if (!route) return undefined;
  return {
    path: `/${route.pathFromRoot.flatMap(({ url }) => url).join('/')}`,
    tabs: (route.routeConfig?.children ?? []).map(({ path }) => path ?? '').filter(Boolean),
  };
}
