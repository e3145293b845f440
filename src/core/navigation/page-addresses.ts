import type { ActivatedRouteSnapshot } from '@angular/router';
import type { NavigationEntry, ShownPage } from './history-stack';

/*
 * The screen framework keeps one view an address: opening an address again would show the page that is open already. So
 * a repeated address gets a mark, "group/question-detail;n=2", which only the router and the framework see.
 */

const mark = /;n=\d+/g;

export function withoutMarks(address: string): string {
  return address.replace(mark, '');
}

/** The address under which this page is to be opened so that it gets a view of its own beside the open pages. */
export function ownAddress(url: string, open: NavigationEntry[]): string {
  const [, path, query] = /^([^?#]*)(.*)$/s.exec(url)!;
  const taken = open.map(({ address = '', page }) => {
    // A tab shell stays the only one: its addresses lead back to it.
    return page?.tabs.length ? undefined : `${address.split(/[?#]/)[0]}/`;
  });
  // An open page below this path counts too, since the path may redirect to it ("group" to "group/group-home").
  const isTaken = (marked: string) => taken.some((other) => other?.startsWith(`/${marked.replace(/^\//, '')}/`));

  let marked = path;
  for (let n = 2; isTaken(marked); n++) marked = `${path};n=${n}`;
  return marked + query;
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
