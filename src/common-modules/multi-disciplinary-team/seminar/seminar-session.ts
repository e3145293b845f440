/*
 * Joins the phone's messaging plugin to one group. Incoming raw messages go through the listener,
 * which parses and filters them, into a Subject that subscribers read; outgoing ones are packed as
 * JSON and sent as text messages. Whoever opens a session must destroy it.
 */
import type { Id } from '@core/http/server-reply';
import type { JMessage, JMessagePlugin } from '@phone-bridge/phone-bridge';
import { type Observable, Subject } from 'rxjs';
import { type SeminarMessage, buildImageMsgJSON, buildTextMsgJSON, parseMsgObject } from './seminar-message';

const SYSTEM = '系统消息';

/** One open discussion group. It hears everything that reaches the phone, and passes on what was said in its group. */
export class SeminarSession {
  private readonly messages = new Subject<SeminarMessage>();

  constructor(
    private readonly jmessage: JMessagePlugin,
    private readonly groupId: Id,
  ) {
    // Field initialisers run before the constructor body, so the listener already exists here.
    jmessage.addReceiveMessageListener(this.listener);
  }

  /** Takes the messages of the past, too. */
  readonly listener = (raw: JMessage): void => {
    // An arrow function in a field keeps its this and its identity, so the same reference can be
    // registered and later removed.
    const message = parseMsgObject(raw);
    if (!message.text && message.from?.username === SYSTEM) return;
    const { type, id } = message.target ?? {};
    // Compared as strings, since the id may come as 70 or "70".
    if (type === 'group' && String(id) === String(this.groupId)) this.messages.next(message);
  };

  getEventDispatcher(): Observable<SeminarMessage> {
    return this.messages.asObservable();
  }

  sendTextMsg(text: string): Promise<unknown> {
    return this.sendMsg(buildTextMsgJSON(text), text);
  }

  sendImageMsg(imgUrl: string): Promise<unknown> {
    return this.sendMsg(buildImageMsgJSON(imgUrl), '图片消息');
  }

  sendMsg(body: string, notificationText: string, notificationTitle = '讨论组'): Promise<unknown> {
    return this.jmessage.sendTextMessage({
      type: 'group',
      groupId: String(this.groupId),
      text: body,
      extras: {},
      messageSendingOptions: { isCustomNotificationEnabled: true, notificationTitle, notificationText },
    });
  }

  destroy(): void {
    // Removed first, so that nothing new arrives once the stream has completed.
    this.jmessage.removeReceiveMessageListener(this.listener);
    this.messages.complete();
  }
}
