import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '@app/app.module';
import { loadPhoneBridge } from '@phone-bridge/load-phone-bridge';
import '@theme/icons';

// One step later than now: while the developer tools watch, the browser reads this whole file again to say where in it
// the request for the bridge stands.
Promise.resolve()
  .then(loadPhoneBridge)
  .then(() => platformBrowser().bootstrapModule(AppModule))
  .catch((error) => console.error(error));
