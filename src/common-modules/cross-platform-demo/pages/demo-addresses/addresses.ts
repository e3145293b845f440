import { type Injector, createNgModule } from '@angular/core';
import { ROUTES, type Route, type Routes } from '@angular/router';

/** Every address of a route table that shows a page, with the tables of features that load on first entry. */
export async function addressesOf(routes: Routes, injector: Injector, parent = ''): Promise<string[]> {
  const nested = routes.map(async (route) => {
    // A placeholder stands at every address below its parent's; the parent's stands for them all.
    if (route.path === '**') return route.component || route.loadComponent ? [parent] : [];
    const address = [parent, sample(route.path)].filter(Boolean).join('/');
    const children = await childrenOf(route, injector);
    if (children) return addressesOf(children, injector, address);
    return route.component || route.loadComponent ? [address] : [];
  });
  return [...new Set((await Promise.all(nested)).flat())];
}

async function childrenOf({ children, loadChildren }: Route, injector: Injector): Promise<Routes | undefined> {
  if (!loadChildren) return children;
  const loaded = (await loadChildren()) as Routes | Parameters<typeof createNgModule>[0];
  if (Array.isArray(loaded)) return loaded;
  return createNgModule(loaded, injector).injector.get(ROUTES).flat();
}

/** Addresses that carry an id get that of a community. */
const sample = (path = '') => path.replace(/:\w+Id\b/g, '501').replace(/:\w+/g, '1');
