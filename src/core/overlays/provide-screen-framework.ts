import {
  type EnvironmentProviders,
  NgZone,
  inject,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import type { IonicConfig } from '@ionic/core';
import { AngularDelegate } from '@ionic-parts/providers/angular-delegate';
import { ConfigToken } from '@ionic-parts/providers/config';
import { initialize, setPlatformOptions } from '@ionic/core/components';
import { guideReaders } from './guide-readers';
import { showPagesAgain } from './show-pages-again';

/**
 * Starts the screen framework, like its own `provideIonicAngular`, which would bring dialogs and popovers into the first
 * screen.
 */
export function provideScreenFramework(config: IonicConfig): EnvironmentProviders {
  return makeEnvironmentProviders([
    AngularDelegate,
    { provide: ConfigToken, useValue: config },
    provideAppInitializer(() => {
      // Elements of the framework stay hidden without this mark, which says that no server has drawn them before.
      document.documentElement.classList.add('ion-ce');
      // Nothing of this changes what the pages hold, and each call would have all of them checked for changes.
      const zone = inject(NgZone);
      setPlatformOptions({ raf: (draw) => zone.runOutsideAngular(() => requestAnimationFrame(draw)) });
      zone.runOutsideAngular(() => {
        showPagesAgain();
        guideReaders();
      });
      // The buttons of alerts do change it.
      initialize({ ...config, _zoneGate: (work) => zone.run(work) });
    }),
  ]);
}
