import { Injectable } from '@angular/core';
import { type InAppBrowserOptions, phoneBridge } from '@phone-bridge/phone-bridge';

/** Opens a web address in a window above the app. Without a phone it opens nothing. */
@Injectable({ providedIn: 'root' })
export class InAppBrowserService {
  async open(_url: string, _options?: InAppBrowserOptions): Promise<void> {
    // Other builds run inside a browser or another app, and the page would take the app's place there.
  }

  /** Opens what the user has just tapped in a text. Builds without a phone leave it to the browser's next window. */
  async openLink(url: string): Promise<void> {
    window.open(url, '_blank', 'noopener');
  }
}

/** Addresses that users and servers write may run a script in the app or read its files. */
const unsafe = /^(javascript|data|file):/i;

@Injectable()
export class InAppBrowserNative extends InAppBrowserService {
  /** Hides the address bar unless the options ask for it. Does not wait for the window. */
  override async open(url: string, options?: InAppBrowserOptions): Promise<void> {
    // Web views read an address without the blanks and line breaks in it.
    if (unsafe.test(url.replace(/\s/g, ''))) {
      console.warn('InAppBrowserNative.open: refused', url);
      return;
    }
    phoneBridge()
      .inAppBrowser.open(url, { location: 'no', ...options })
      .catch((error) => console.warn('InAppBrowserNative.open', error));
  }

  override openLink(url: string): Promise<void> {
    return this.open(url);
  }
}
