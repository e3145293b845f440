/*
 * Checks SeminarSession against a fake plugin that merely keeps listeners in a set and records
 * what is sent. Incoming cases run through hear, which opens a session for group 70, plays one raw
 * message to the listeners and returns what the session passed on. The last test goes the other
 * way and compares the exact arguments that reach the plugin.
 */
import type { JMessage, JMessageListener, JMessagePlugin } from '@phone-bridge/phone-bridge';
import type { SeminarMessage } from './seminar-message';
import { SeminarSession } from './seminar-session';

describe('an open discussion group', () => {
  // Shared by the tests, so each session must be destroyed before the next one, or an old listener
  // would hear its messages too.
  const listeners = new Set<JMessageListener>();
  const sendTextMessage = vi.fn(async () => undefined);
  const plugin = {
    addReceiveMessageListener: (listener: JMessageListener) => listeners.add(listener),
    removeReceiveMessageListener: (listener: JMessageListener) => listeners.delete(listener),
    sendTextMessage,
  } as unknown as JMessagePlugin;
  const target = { type: 'group', id: '70' };
  const from = { username: 'a' };

  // Subscribes before the message is played, because a Subject does not replay what came earlier.
  function hear(raw: JMessage): Partial<SeminarMessage>[] {
    const heard: SeminarMessage[] = [];
    const session = new SeminarSession(plugin, 70);
    session.getEventDispatcher().subscribe((message) => heard.push(message));
    listeners.forEach((listener) => listener(raw));
    session.destroy();
    // The set is empty only if destroy hands back the very function that the constructor
    // registered.
    expect(listeners.size).toBe(0);
    return heard.map(({ type, text, imgUrl, from: sender }) => ({ type, text, imgUrl, from: sender }));
  }
  // Plain text makes the parser warn. The void matters: Vitest takes a function returned from
  // beforeEach as a clean-up step, and a spy is a function.
  beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue());

  // Each row states only what differs from a text message sent by "a". "12", "[1]" and "null" are
  // valid JSON but no objects, so their raw text is kept; the name inside the body must not
  // replace the real sender.
  it.each<[string, string, object]>([
    ['a text', '{"type":"text","text":"您好"}', { text: '您好' }],
    ['a picture', '{"type":"image","imgUrl":"a.png"}', { type: 'image', imgUrl: 'a.png' }],
    ['plain text', '您好 {', { text: '您好 {' }],
    ['a number', '12', { text: '12' }],
    ['a list', '[1]', { text: '[1]' }],
    ['nothing', 'null', { text: 'null' }],
    ['a text under a false name', '{"type":"text","text":"x","from":{"username":"b"}}', { text: 'x' }],
  ])('hears %s', (_title, text, expected) => {
    expect(hear({ text, from, target })).toEqual([
      { type: 'text', text: undefined, imgUrl: undefined, from, ...expected },
    ]);
  });

  // The group id arrives as a string or a number, and 70 must match both. A "{}" from the service
  // parses to a message without text and is dropped.
  it.each<[string, JMessage, number]>([
    ['another group', { text: 'x', from, target: { type: 'group', id: 71 } }, 0],
    ['a single person', { text: 'x', from, target: { type: 'single', id: '70' } }, 0],
    ['the service itself, without a text', { text: '{}', from: { username: '系统消息' }, target }, 0],
    ['the service itself', { text: '乙加入', from: { username: '系统消息' }, target }, 1],
    ['a group whose id comes as a number', { text: 'x', from, target: { type: 'group', id: 70 } }, 1],
  ])('hears from %s only what belongs here', (_title, raw, count) => {
    expect(hear(raw)).toHaveLength(count);
  });

  it('writes messages in the form that every phone reads', async () => {
    const session = new SeminarSession(plugin, 70);
    await session.sendTextMsg('您 "好"');
    await session.sendImageMsg('a.png');
    const options = { isCustomNotificationEnabled: true, notificationTitle: '讨论组' };
    const common = { type: 'group', groupId: '70', extras: {} };
    // Compares all calls recorded so far, which works because no other test here sends anything.
    expect(sendTextMessage.mock.calls).toEqual([
      [
        {
          ...common,
          text: '{"type":"text","text":"您 \\"好\\""}',
          messageSendingOptions: { ...options, notificationText: '您 "好"' },
        },
      ],
      [
        {
          ...common,
          text: '{"type":"image","imgUrl":"a.png"}',
          messageSendingOptions: { ...options, notificationText: '图片消息' },
        },
      ],
    ]);
    session.destroy();
  });
});
