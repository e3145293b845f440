import { Injectable } from '@angular/core';
import { type InAppBrowserOptions, phoneBridge } from '@phone-bridge/phone-bridge';

/** Opens a web address in a window above the app. Without a phone it opens nothing. */
@Injectable({ providedIn: 'root' })
export class InAppBrowserService {
  async open(_url: string, _options?: InAppBrowserOptions): Promise<void> {
    // Other builds run inside a browser or another app, and the page would take the app's place there.
  }
}

@Injectable()
export class InAppBrowserNative extends InAppBrowserService {
  /** Hides the address bar unless the options ask for it. Does not wait for the window. */
  override async open(url: string, options?: InAppBrowserOptions): Promise<void> {
    phoneBridge()
      .inAppBrowser.open(url, { location: 'no', ...options })
      .catch((error) => console.warn('InAppBrowserNative.open', error));
  }
}
