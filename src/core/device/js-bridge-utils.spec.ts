/*
 * Checks how the page gets hold of the host's bridge, with a fake bridge that answers at once. One
 * test plays the host that delivers it late, the other has it in place beforehand.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { type JsBridge, JsBridgeUtils } from './js-bridge-utils';

describe('JsBridgeUtils', () => {
  const bridge: JsBridge = {
    callHandler: (name, data, onReply) => onReply(`${name}: ${data}`),
    registerHandler: (_, handler) => handler('hello'),
  };

  beforeEach(() => vi.spyOn(console, 'log').mockReturnValue());
  // Both globals outlive a test, and a leftover would make the next search take another path.
  afterEach(() => {
    delete window.WVJBCallbacks;
    delete window.WKWebViewJavascriptBridge;
  });

  it('asks the host once for its bridge, however many wait for it', async () => {
    const utils = TestBed.inject(JsBridgeUtils);
    const replies = Promise.all([
      firstValueFrom(utils.sendMessage('share', 1)),
      firstValueFrom(utils.subscribeMessage('greeting')),
    ]);
    // Subscribing starts the search synchronously, so frame and callback can be checked before
    // anything is awaited.
    expect(document.querySelectorAll('iframe')).toHaveLength(1);
    expect(window.WVJBCallbacks).toHaveLength(1);
    window.WVJBCallbacks?.forEach((callback) => callback(bridge));
    expect(await replies).toEqual(['share: 1', 'hello']);
    // The frame is removed in a timeout, hence the wait.
    await vi.waitFor(() => expect(document.querySelector('iframe')).toBeNull());
  });

  it('takes the bridge that is already there', async () => {
    window.WKWebViewJavascriptBridge = bridge;
    expect(await TestBed.inject(JsBridgeUtils).waitForJsBridgeReady()).toBe(bridge);
    expect(document.querySelector('iframe')).toBeNull();
  });
});
