import { Injectable } from '@angular/core';
import { type InAppBrowserOptions, phoneBridge } from '@phone-bridge/phone-bridge';

/** Addresses that users and servers write may run a script in the app or read its files. */
const unsafe = /^(javascript|data|file):/i;

/** Opens a web address in a window above the app. Builds without a phone leave it to the browser. */
@Injectable({ providedIn: 'root' })
export class InAppBrowserService {
  /** Does not wait for the window. */
  async open(url: string, options?: InAppBrowserOptions): Promise<void> {
    // Web views read an address without the blanks and line breaks in it.
    if (unsafe.test(url.replace(/\s/g, ''))) console.warn('InAppBrowserService.open: refused', url);
    else this.show(url, options);
  }

  protected show(url: string, _options?: InAppBrowserOptions): void {
    window.open(url, '_blank', 'noopener');
  }
}

@Injectable()
export class InAppBrowserNative extends InAppBrowserService {
  /** Hides the address bar unless the options ask for it. */
  protected override show(url: string, options?: InAppBrowserOptions): void {
    phoneBridge()
      .inAppBrowser.open(url, { location: 'no', ...options })
      .catch((error) => console.warn('InAppBrowserNative.open', error));
  }
}
