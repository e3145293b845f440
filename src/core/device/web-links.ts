import { type EnvironmentProviders, inject, provideAppInitializer } from '@angular/core';
import { InAppBrowserService } from './in-app-browser';

/**
 * Articles, explanations and other texts of the servers hold links, and the page behind one would take the app's place.
 * Wherever such a text stands, its links open in a window above the app. Telephone numbers and the like are the phone's.
 */
export function provideWebLinks(): EnvironmentProviders {
  return provideAppInitializer(() => {
    const browser = inject(InAppBrowserService);
    document.addEventListener('click', (event) => {
      const link = (event.target as Element).closest<HTMLAnchorElement | HTMLAreaElement>('a[href], area[href]');
      if (!link || event.defaultPrevented) return;
      const written = link.getAttribute('href')!.trim();
      if (/^(tel|sms|mailto):/i.test(written)) return;
      event.preventDefault();
      const address = /^www\./i.test(written) ? `http://${written}` : link.href;
      // The part behind "#" is the app's own address.
      if (/^https?:/i.test(address) && !written.startsWith('#')) void browser.open(address);
    });
  });
}
