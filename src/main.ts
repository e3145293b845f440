import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '@app/app.module';
import { settings } from '@core/environment/settings';
import '@theme/icons';

// One step later than now: while the developer tools watch, the browser reads this whole file again to say where in it
// the request for the bridge stands.
Promise.resolve()
  .then(() => (window.phoneBridge ? undefined : settings.installPhone()))
  .then(() => platformBrowser().bootstrapModule(AppModule))
  .catch((error) => console.error(error));
