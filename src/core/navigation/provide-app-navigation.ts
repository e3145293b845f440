import { LocationStrategy } from '@angular/common';
import { type EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import {
  ROUTES,
  RouteReuseStrategy,
  type Routes,
  provideRouter,
  withDisabledInitialNavigation,
  withPreloading,
  withRouterConfig,
} from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { AppLocationStrategy } from './app-location-strategy';
import { emptyPageRoute } from './empty-page';
import { LikelyNextPages } from './likely-next';

/**
 * What `AppNavController` needs, beside the framework's `hardwareBackButton`. The app opens its home itself, whatever
 * address it was started with. `RouterModule.forRoot` would do the same, but measure the whole page at every navigation.
 */
export function provideAppNavigation(routes: Routes): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideRouter(
      routes,
      withRouterConfig({ onSameUrlNavigation: 'reload' }),
      withDisabledInitialNavigation(),
      withPreloading(LikelyNextPages),
    ),
    AppLocationStrategy,
    { provide: LocationStrategy, useExisting: AppLocationStrategy },
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    { provide: ROUTES, useValue: [emptyPageRoute], multi: true },
  ]);
}
