import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '@app/app.module';
// The app opens these at every start. Named here, their code comes with this file and not after it.
import '@app/tabs-civoran/tabs-civoran.module';
import '@common-modules/civoran-app-home/civoran-app-home.module';
import { loadPhoneBridge } from '@phone-bridge/load-phone-bridge';
import '@theme/icons';

loadPhoneBridge()
  .then(() => platformBrowser().bootstrapModule(AppModule))
  .catch((error) => console.error(error));
