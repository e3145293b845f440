/*
 * These cases hand flat catalogues to tagsToSet and compare the resulting tree, written as one
 * line of text, with the expected line.
 */
import type { Id } from '@core/http/server-reply';
import { type PatientTag, tagsToSet } from './tag';

/**
 * Leaving out the parent puts a tag at the top, and the name repeats the id so that the result can
 * be read off.
 */
const tag = (id: number, parentId?: Id | null, tagType = '1'): PatientTag => ({
  id,
  parentId,
  tagType,
  tagName: `${id}`,
});

it.each<[string, PatientTag[], string]>([
  ['puts children below their parents, in the order of the catalogue', [tag(3, 1), tag(1, 0), tag(2, 1)], '1(3 2)'],
  ['knows several levels', [tag(1), tag(2, 1), tag(3, 2), tag(4, null)], '1(2(3)) 4'],
  ['takes ids as texts, too', [tag(1, '0'), tag(2, '1')], '1(2)'],
  ['leaves out what belongs to no tag', [tag(1), tag(2, 9)], '1'],
  ['hides the only tag of a kind that offers a choice', [tag(1, null, '3'), tag(2)], '2'],
  ['shows it with another one below it', [tag(1, null, '3'), tag(2, 1, '3')], '1(2)'],
])('%s', (_title, catalogue, expected) => {
  // Brackets appear only where a node has children, so an empty children array would show up as
  // "1()".
  const written = (nodes: ReturnType<typeof tagsToSet>): string =>
    nodes.map(({ tagName, children }) => tagName + (children ? `(${written(children)})` : '')).join(' ');
  expect(written(tagsToSet(catalogue))).toBe(expected);
});
