import { Injectable } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import { type InAppBrowserOptions, phoneBridge } from '@phone-bridge/phone-bridge';

/**
 * Addresses that users and servers write may run a script in the app, read its files or start another app. Only those of
 * web pages are opened; "www.example.com" says nothing of its kind, and is one.
 */
function isWebAddress(url: string): boolean {
  // Web views read an address without the blanks, line breaks and control characters in it.
  const [, kind] = /^(?!www\.)([a-z][a-z\d+.-]*):/i.exec(url.replace(/[\s\p{Cc}]/gu, '')) ?? [];
  return !kind || /^https?$/i.test(kind);
}

/** Opens a web address in a window above the app. Builds without a phone leave it to the browser. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (isInShell() ? new InAppBrowserNative() : new InAppBrowserService()),
})
export class InAppBrowserService {
  /** Does not wait for the window. */
  async open(url: string, options?: InAppBrowserOptions): Promise<void> {
    if (isWebAddress(url)) this.show(url, options);
    else console.warn('InAppBrowserService.open: refused', url);
  }

  protected show(url: string, _options?: InAppBrowserOptions): void {
    // Typed by a user, like "www.example.com". The browser would look for such a page beside the app.
    const address = url.trim().replace(/^www\./i, 'http://$&');
    const opened = window.open(address, '_blank');
    if (opened) opened.opener = null;
    // Other apps' web views have one window, and browsers open a second only right after a tap.
    else location.assign(address);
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
