import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '@app/app.module';
import { loadPhoneBridge } from '@phone-bridge/load-phone-bridge';
import '@theme/icons';

loadPhoneBridge()
  .then(() => platformBrowser().bootstrapModule(AppModule))
  .catch((error) => console.error(error));
