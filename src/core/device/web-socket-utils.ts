import { Injectable } from '@angular/core';
import { userChanges } from '@core/login/session';
import { Subject } from 'rxjs';

export class WebSocketConnection {
  /** Every message; fails when the socket fails, completes when it closes. */
  readonly events = new Subject<MessageEvent<string>>();

  constructor(readonly ws: WebSocket) {
    ws.addEventListener('message', (message) => this.events.next(message));
    ws.addEventListener('error', (error) => this.events.error(error));
    ws.addEventListener('close', () => this.events.complete());
  }

  /** Whether nothing will come any more. */
  get ended(): boolean {
    return this.ws.readyState > WebSocket.OPEN;
  }

  send(text: string): void {
    this.ws.send(text);
  }
}

/** Keeps the app's one web socket. */
@Injectable({ providedIn: 'root' })
export class WebSocketUtils {
  ws?: WebSocket;
  connection?: WebSocketConnection;

  constructor() {
    userChanges().subscribe(() => this.closeConnection());
  }

  /** Resolves once the socket is open. An earlier socket stays open, but is no longer the one kept here. */
  create({ url }: { url: string }): Promise<WebSocketConnection> {
    return new Promise((resolve, reject) => {
      const ws = new WebSocket(url);
      ws.addEventListener('error', reject);
      ws.addEventListener('open', () => {
        this.ws = ws;
        this.connection = new WebSocketConnection(ws);
        resolve(this.connection);
      });
    });
  }

  getConnection(): WebSocketConnection {
    if (!this.connection) throw new Error('WebSocketUtils: no WebSocket connection!');
    return this.connection;
  }

  closeConnection(): void {
    try {
      this.ws?.close();
    } catch (error) {
      console.warn('WebSocketUtils.closeConnection', error);
    }
    this.ws = undefined;
    this.connection = undefined;
  }
}
