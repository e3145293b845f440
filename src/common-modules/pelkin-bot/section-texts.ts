import type { KnowledgeField } from './pelkin-bot.server';

export interface SectionText {
  /** Stands above the text. */
  typeName?: string;
  content?: string | null;
}

/** What stands under a section's heading: one text as a rule, and several with labels where an index can be out of range. */
export function textsOf({ fieldEngName, content }: KnowledgeField): SectionText[] {
  if (fieldEngName === 'anomalyDescription') {
    try {
      const texts: unknown = JSON.parse(content ?? '');
      if (Array.isArray(texts)) return texts as SectionText[];
    } catch {
      // Not every entry has such a list: it is a text like any other then.
    }
  }
  return [{ content }];
}
