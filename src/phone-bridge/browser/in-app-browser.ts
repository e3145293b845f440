import type { InAppBrowserPlugin } from '../phone-bridge';
import { ask } from './dialog';

export const inAppBrowser: InAppBrowserPlugin = {
  async open(url) {
    // Typed by a user, like "www.example.com". This browser would look for such a page beside the app.
    const address = new URL(url.trim().replace(/^www\./i, 'http://$&'), document.baseURI);
    // The phone's own window is shut off from the app; here a script address would run inside it.
    if (!/^https?:$/.test(address.protocol)) throw new Error(`Not a web address: ${url}`);
    if (openWindow(address)) return;
    // Browsers open a window only right after a tap.
    const again = await ask({
      from: '手机',
      title: '打开网页',
      text: address.href,
      choices: [
        { label: '打开', value: true },
        { label: '取消', value: false },
      ],
    });
    if (again) openWindow(address);
  },
};

function openWindow(address: URL) {
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return !!opened;
}
