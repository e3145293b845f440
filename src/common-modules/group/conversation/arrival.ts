import type { Id } from '@core/http/server-reply';
import { type ConversationEntry, entryId } from '@shared/conversation/conversation';
import type { PagedList } from '@shared/lists/paged-list';
import type { Answer } from './conversation';

/** What stands in a conversation, as far as it has been loaded. */
export type ConversationEntries = Pick<PagedList<ConversationEntry, never>, 'rows' | 'refresh'>;

/**
 * Whether an answer stands in the conversation, for when the server doesn't say so. Made before it is sent, since an older
 * one may say the same; `look` brings the newest entries.
 */
export function arrivalOf({ answerContent, audioFileUrl }: Answer, entries: ConversationEntries) {
  const known = new Set<Id>(entries.rows.map(entryId));
  const isIt = (entry: ConversationEntry) =>
    !known.has(entryId(entry)) &&
    entry.type === 'answer' &&
    (entry.content ?? '') === (answerContent ?? '') &&
    !entry.audioFileUrl === !audioFileUrl;
  const arrival = {
    hasCome: false,
    look: async () => {
      const isUpToDate = await entries.refresh();
      arrival.hasCome = isUpToDate && entries.rows.some(isIt);
      return isUpToDate;
    },
  };
  return arrival;
}
