import { LocationStrategy } from '@angular/common';
import { type EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { ROUTES, RouteReuseStrategy, type ExtraOptions } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/ionic-route-strategy';
import { AppLocationStrategy } from './app-location-strategy';
import { emptyPageRoute } from './empty-page';
import { LikelyNextPages } from './likely-next';

/** For `RouterModule.forRoot`. The app opens its home itself, whatever address it was started with. */
export const appRouterOptions: ExtraOptions = {
  onSameUrlNavigation: 'reload',
  initialNavigation: 'disabled',
  preloadingStrategy: LikelyNextPages,
};

/** What `AppNavController` needs of the app module, beside `appRouterOptions` and the framework's `hardwareBackButton`. */
export function provideAppNavigation(): EnvironmentProviders {
  return makeEnvironmentProviders([
    AppLocationStrategy,
    { provide: LocationStrategy, useExisting: AppLocationStrategy },
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    { provide: ROUTES, useValue: [emptyPageRoute], multi: true },
  ]);
}
