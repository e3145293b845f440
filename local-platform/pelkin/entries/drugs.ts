/*
 * Merges three tables of package inserts into drug entries, with names and groups from the
 * dictionary where it has them.
 */
import { drugs } from '../../dictionary/drugs';
import type { KnowledgeEntry } from '../knowledge';
import { everydayDrugs } from './everyday-drugs';
import { homeDrugs } from './home-drugs';
import { sectionsFrom } from './sections';
import { transplantDrugs } from './transplant-drugs';

const inserts = Object.entries({ ...transplantDrugs, ...everydayDrugs, ...homeDrugs });

export const drugEntries: KnowledgeEntry[] = inserts.map(([key, { sections, ...insert }]) => {
  // Only the second word of the key is kept, so a name in it can't contain a space.
  const [id, ownName] = key.split(' ');
  const known = drugs.find((drug) => String(drug.id) === id);
  const name = known?.showName ?? ownName;
  // The insert is spread after group, so a group of its own wins over the dictionary's.
  return {
    type: 'drug',
    id: Number(id),
    name,
    group: known?.category,
    ...insert,
    sections: sectionsFrom({ 药品名称: `${name}。`, ...sections, 生产企业: `${insert.company}。` }),
  };
});
