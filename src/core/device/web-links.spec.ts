/*
 * Checks which links leave the app and which addresses are refused. Real clicks go through the
 * document's listener to the native browser service, whose bridge is a mock, so the tests see both
 * the address opened and whether the default action was stopped.
 */
import { ApplicationInitStatus } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { PhoneBridge } from '@phone-bridge/phone-bridge';
import { InAppBrowserNative, InAppBrowserService } from './in-app-browser';
import { provideWebLinks } from './web-links';

describe('links in texts', () => {
  // Shared by all tests, because the click listeners of earlier ones stay on the document. The
  // first to handle a tap prevents its default and the others then return, so one call is counted.
  const open = vi.fn(async () => undefined);

  beforeEach(async () => {
    open.mockClear();
    vi.spyOn(console, 'warn').mockReturnValue();
    window.phoneBridge = { inAppBrowser: { open } } as unknown as PhoneBridge;
    TestBed.configureTestingModule({
      providers: [provideWebLinks(), { provide: InAppBrowserService, useClass: InAppBrowserNative }],
    });
    // The listener is added by an app initializer, so no tap may come before this.
    await TestBed.inject(ApplicationInitStatus).donePromise;
  });
  afterEach(() => (window.phoneBridge = undefined));

  it.each([
    ['https://example.com/a?b=1#c', 'https://example.com/a?b=1#c', false],
    [' www.example.com', 'http://www.example.com', false],
    ['#/tabs', undefined, false],
    ['data:text/html,x', undefined, false],
    ['tel:400', undefined, true],
  ])('"%s" opens %s above the app; the browser follows it: %s', (href, address, follows) => {
    const text = document.createElement('p');
    text.innerHTML = `<a href="${href}"><b>看这里</b></a>`;
    document.body.append(text);
    const tap = new MouseEvent('click', { bubbles: true, cancelable: true });
    // The tap hits the element inside the link, which proves that the link is searched for
    // upwards.
    text.querySelector('b')!.dispatchEvent(tap);
    text.remove();
    expect(open.mock.calls).toEqual(address ? [[address, { location: 'no' }]] : []);
    // "#/tabs" is stopped without opening anything; "tel:400" is left to the phone.
    expect(tap.defaultPrevented).toBe(!follows);
  });

  it.each([
    'javascript:alert(1)',
    ' java\nscript:alert(1)',
    '\u0001javascript:alert(1)',
    'DATA:text/html,x',
    'file:///etc',
    'content://contacts/people',
    'intent://pay#Intent;scheme=bank;end',
    'example.bank.app://pay',
  ])('never opens "%s"', async (address) => {
    const openWindow = vi.spyOn(window, 'open');
    // Both variants share the check in open(), so neither the bridge nor window.open may be
    // reached.
    for (const browser of [TestBed.inject(InAppBrowserService), new InAppBrowserService()]) await browser.open(address);
    expect([open.mock.calls, openWindow.mock.calls]).toEqual([[], []]);
  });
});
