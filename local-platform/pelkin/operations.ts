import type { PelkinBotServer } from '../../src/common-modules/pelkin-bot/pelkin-bot.server';
import type { Id } from '../../src/core/http/server-reply';
import { operation, required } from '../framework/operation';
import { fieldsOf, findEntry, keywordsIn } from './knowledge';

/** The assistant bot: its answers, and the knowledge base behind them. */
export const pelkinOperations = [
  operation<{ id: Id; fieldIds?: string; type?: string }, PelkinBotServer['getPelkinDetail']>(
    'GET',
    'q',
    'pelkin/read/detail',
    (params) => {
      const entry = findEntry(required(params, 'type'), required(params, 'id'));
      return entry && { keywords: keywordsIn(entry), detail: fieldsOf(entry, params.fieldIds) };
    },
  ),
];
