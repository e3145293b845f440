import type { JMessage } from '@phone-bridge/phone-bridge';

export const MSG_STATUS_SENDING = 'sending' as const;
export const MSG_STATUS_SEND_FAILED = 'failed' as const;

/** What somebody has said in a discussion group: a text, or the address of a picture. */
export interface SeminarMessage extends Omit<JMessage, 'text'> {
  type: string;
  text?: string;
  imgUrl?: string;
  /** Only of what was sent from this page. */
  status?: '' | typeof MSG_STATUS_SENDING | typeof MSG_STATUS_SEND_FAILED;
}

/*
 * How messages travel, as the text of the messaging service's own: compact JSON, `type` first. Whatever else arrives is
 * somebody's plain text.
 */

export const buildTextMsgJSON = (text: string) => JSON.stringify({ type: 'text', text });
export const buildImageMsgJSON = (imgUrl: string) => JSON.stringify({ type: 'image', imgUrl });

/** What the service itself knows of a message counts, whatever its sender has put into it. */
export function parseMsgObject(raw: JMessage): SeminarMessage {
  const { text, isSend, from, target, createTime } = raw;
  return { type: 'text', ...bodyOf(text), isSend, from, target, createTime };
}

function bodyOf(text = ''): Partial<SeminarMessage> {
  try {
    const body: unknown = JSON.parse(text);
    if (body && typeof body === 'object' && !Array.isArray(body)) return body;
  } catch {
    // Not JSON at all.
  }
  console.warn('a message without the usual form', text);
  return { text };
}
