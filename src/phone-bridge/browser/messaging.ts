/*
 * Carries the app's chat calls over one WebSocket and matches the replies to them by number. Login
 * opens the line and waits for it before sending the account; until then the other requests are
 * rejected. Each request leaves a callback under its id for the reply to find, while a frame with
 * a `message` goes to the registered listeners instead.
 */
import type {
  JMessage,
  JMessageAccount,
  JMessageGroup,
  JMessageListener,
  JMessagePlugin,
  JMessageToSend,
} from '../phone-bridge';

/** What the local platform sends: an answer, or a message that somebody else has written. */
interface Heard {
  id?: number;
  result?: unknown;
  error?: string;
  message?: JMessage;
}

/** Talks through the local platform, so that two browsers of one world hear each other. */
export class BrowserMessaging implements JMessagePlugin {
  private readonly listeners = new Set<JMessageListener>();
  private readonly calls = new Map<number, (heard: Heard) => void>();
  private lastId = 0;
  private line?: WebSocket;

  async login(account: JMessageAccount) {
    this.line?.close();
    const line = new WebSocket(`${location.origin.replace('http', 'ws')}/api/g/messaging`);
    this.line = line;
    line.addEventListener('message', ({ data }) => this.hear(JSON.parse(data)));
    line.addEventListener('close', () => {
      // A line that a later login has replaced must not fail the calls of its successor. Every
      // callback deletes its own entry, which a Map allows during the walk.
      if (this.line === line) this.calls.forEach((answer) => answer({ error: 'the line is down' }));
    });
    await new Promise((resolve, reject) => {
      line.addEventListener('open', resolve);
      line.addEventListener('error', () => reject(new Error('the messaging service does not answer')));
    });
    await this.call('login', account);
  }

  async logout() {
    this.line?.close();
  }

  createConversation(conversation: JMessageGroup) {
    return this.call('createConversation', conversation);
  }

  getHistoryMessages(page: JMessageGroup & { from: number; limit: number }) {
    return this.call<JMessage[]>('getHistoryMessages', page);
  }

  sendTextMessage(message: JMessageToSend) {
    return this.call('sendTextMessage', message);
  }

  addReceiveMessageListener(listener: JMessageListener) {
    this.listeners.add(listener);
  }

  removeReceiveMessageListener(listener: JMessageListener) {
    this.listeners.delete(listener);
  }

  async init() {
    // The line is opened with the login.
  }

  async setDebugMode() {
    // Nothing to tell more of.
  }

  private call<T>(call: string, params: object): Promise<T> {
    return new Promise((resolve, reject) => {
      if (this.line?.readyState !== WebSocket.OPEN) return reject(new Error('not logged in'));
      const id = ++this.lastId;
      // Stored before sending, and removed by the first answer, so a call settles once.
      this.calls.set(id, ({ result, error }) => {
        this.calls.delete(id);
        if (error) reject(new Error(error));
        else resolve(result as T);
      });
      return this.line.send(JSON.stringify({ id, call, params }));
    });
  }

  private hear(heard: Heard) {
    // A reply whose id no longer waits is dropped.
    if (heard.message) this.listeners.forEach((listener) => listener(heard.message!));
    else this.calls.get(heard.id!)?.(heard);
  }
}
