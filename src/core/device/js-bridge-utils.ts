import { Injectable, inject } from '@angular/core';
import { LogService } from '@core/debug/log.service';
import { Observable, defer, from, switchMap } from 'rxjs';

/** What a host app offers to a page in its web view: the host side of the WebViewJavascriptBridge protocol. */
export interface JsBridge {
  callHandler(name: string, data: unknown, onReply: (reply: unknown) => void): void;
  registerHandler(name: string, handler: (message: unknown) => void): void;
}

declare global {
  interface Window {
    WebViewJavascriptBridge?: JsBridge;
    WKWebViewJavascriptBridge?: JsBridge;
    WVJBCallbacks?: ((bridge: JsBridge) => void)[];
  }
}

/** Loading this address asks the host to put its bridge into the page. */
const BRIDGE_LOAD_URL = 'https://__bridge_loaded__';

/** Talks to the app whose web view shows this page. */
@Injectable({ providedIn: 'root' })
export class JsBridgeUtils {
  jsBridge?: JsBridge;

  private readonly logService = inject(LogService);
  private initProcess?: Promise<JsBridge>;

  /** Waits for as long as the host takes, which may be for ever. */
  async waitForJsBridgeReady(): Promise<JsBridge> {
    this.logService.log('wait for bridge called');
    this.jsBridge ??= await this.initJsBridge();
    this.logService.log(`jsBridge inited: ${this.jsBridge}`);
    return this.jsBridge;
  }

  initJsBridge(): Promise<JsBridge> {
    return (this.initProcess ??= findBridge());
  }

  /** Calls a handler of the host once subscribed, and gives its reply. */
  sendMessage(name: string, data: unknown): Observable<unknown> {
    return this.withBridge(
      (bridge) =>
        new Observable((subscriber) => {
          bridge.callHandler(name, data, (reply) => {
            subscriber.next(reply);
            subscriber.complete();
          });
        }),
    );
  }

  /** Every message that the host sends to `name` from now on. The protocol has no way to stop listening. */
  subscribeMessage(name: string): Observable<unknown> {
    return this.withBridge(
      (bridge) =>
        new Observable((subscriber) => {
          bridge.registerHandler(name, (message) => {
            this.logService.log(`on message: ${message}`);
            subscriber.next(message);
          });
        }),
    );
  }

  private withBridge(work: (bridge: JsBridge) => Observable<unknown>): Observable<unknown> {
    return defer(() => from(this.waitForJsBridgeReady())).pipe(switchMap(work));
  }
}

function findBridge(): Promise<JsBridge> {
  const present = window.WebViewJavascriptBridge ?? window.WKWebViewJavascriptBridge;
  if (present) return Promise.resolve(present);

  return new Promise((resolve) => {
    if (window.WVJBCallbacks) {
      window.WVJBCallbacks.push(resolve);
      return;
    }
    window.WVJBCallbacks = [resolve];
    const frame = document.createElement('iframe');
    frame.style.display = 'none';
    frame.src = BRIDGE_LOAD_URL;
    document.documentElement.appendChild(frame);
    setTimeout(() => frame.remove());
  });
}
