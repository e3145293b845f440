import { type Type, inject } from '@angular/core';
import { type Route, RouteConfigLoadStart, Router, type Routes } from '@angular/router';
import { lazyCode } from '@core/timing/lazy-code';
import { filter } from 'rxjs';

/** Has the router load features and pages as `lazyCode` does, so that one that did not come is there at the next tap. */
export function loadRoutesLazily(): void {
  const known = new WeakSet<Route>();
  inject(Router)
    .events.pipe(filter((event) => event instanceof RouteConfigLoadStart))
    .subscribe(({ route }) => {
      if (known.has(route)) return;
      known.add(route);
      // The router reads how to load a page right after it has said that it does.
      route.loadChildren &&= lazyCode(route.loadChildren as () => Promise<Routes>);
      route.loadComponent &&= lazyCode(route.loadComponent as () => Promise<Type<unknown>>);
    });
}
