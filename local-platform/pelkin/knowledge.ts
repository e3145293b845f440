import type { KnowledgeField } from '../../src/common-modules/pelkin-bot/pelkin-bot.server';
import type { KeywordEntry } from '../../src/shared/keyword-links/keyword-link-provider';
import { diseaseEntries } from './entries/diseases';
import { drugEntries } from './entries/drugs';
import { indexEntries } from './entries/indexes';
import { labScienceEntries } from './entries/lab-science';

type KnowledgeType = 'disease' | 'drug' | 'index' | 'med_lab_science';

/** What the knowledge base has about one thing. Its links to other entries follow from their names in its texts. */
export interface KnowledgeEntry {
  type: KnowledgeType;
  /** That of the dictionary, since the whole app links to the entries by it. */
  id: number;
  /** That of a lab value, by which the communities ask. */
  code?: string;
  name: string;
  /** Other words for it, in questions and texts. */
  aliases?: string[];
  /** A drug's maker. */
  company?: string;
  /** What an entry is recommended with: drugs of one class, say. */
  group?: string;
  sections: KnowledgeSection[];
}

/** Heading and markup. Labelled texts in place of a markup stand under their labels. */
export type KnowledgeSection = [heading: string, content: string | { typeName: string; content: string }[]];

export const knowledge: readonly KnowledgeEntry[] = [
  ...diseaseEntries,
  ...drugEntries,
  ...indexEntries,
  ...labScienceEntries,
];

export const findKnowledge = (type: string | undefined, id: number | string) =>
  knowledge.find((entry) => entry.type === type && [String(entry.id), entry.code].includes(String(id)));

/** The sections as the app gets them, all of them or those with these ids. */
export function fieldsOf({ id, sections }: KnowledgeEntry, fieldIds?: string): KnowledgeField[] {
  const asked = fieldIds?.split(',');
  return sections
    .map(([fieldName, content], position): KnowledgeField => {
      const field = { id: id * 100 + position + 1, fieldName };
      if (typeof content === 'string') return { ...field, content };
      return { ...field, fieldEngName: 'anomalyDescription', content: JSON.stringify(content) };
    })
    .filter((field) => !asked || asked.includes(String(field.id)));
}

/** Every name with its entry, long ones first, as they may hold shorter ones. */
export const names = knowledge
  .flatMap((entry) => [entry.name, ...(entry.aliases ?? [])].map((name) => ({ name, entry })))
  .sort((one, other) => other.name.length - one.name.length);

/** Whether an entry's texts name another one. */
export const mentions = (entry: KnowledgeEntry, { name, aliases = [] }: KnowledgeEntry): boolean =>
  [name, ...aliases].some((word) => JSON.stringify(entry.sections).includes(word));

/** The same under one heading. */
const mentionsUnder = (heading: string, entry: KnowledgeEntry, other: KnowledgeEntry): boolean =>
  mentions({ ...entry, sections: entry.sections.filter(([name]) => name === heading) }, other);

/** Whether one of two drugs warns of taking the other with it. */
export const clash = (one: KnowledgeEntry, other: KnowledgeEntry): boolean =>
  mentionsUnder('药物相互作用', one, other) || mentionsUnder('药物相互作用', other, one);

/** Only what a drug is approved for: its other texts also name what it can cause. */
export const treats = (drug: KnowledgeEntry, disease: KnowledgeEntry): boolean =>
  mentionsUnder('适应症', drug, { ...disease, aliases: [] });

/** The names in an entry's texts that stand for other entries. No text links to an examination. */
export function entriesNamedIn(self: KnowledgeEntry): KeywordEntry[] {
  const text = JSON.stringify(self.sections);
  return (
    names
      .filter(({ name, entry }) => entry !== self && entry.type !== 'med_lab_science' && text.includes(name))
      // They would cut its own name in two.
      .filter(({ name }) => !self.name.includes(name))
      .map(({ name, entry: { id, type, name: title } }) => ({ keyword: name, matched: [{ id, name: title, type }] }))
  );
}
