import type { Id } from '../../src/core/http/server-reply';
import { worldPart } from '../framework/world';
import { tagNamed } from '../group/records/tags';

interface Tag {
  /** In the catalogue; missing for the doctor's own words. */
  tagId?: Id;
  tagName: string;
  /** The tie between the tag and the patient. */
  tagUserId: number;
}

interface PatientNotes {
  /** The name under which the viewer remembers the person. */
  memoName?: string;
  tagList: Tag[];
}

/** What doctors keep for themselves about their patients, by the two user ids. */
export const notes = worldPart(
  () =>
    new Map<string, PatientNotes>([
      ['2001/1001', { tagList: tags(701, '高血压', '糖尿病') }],
      ['2001/1004', { memoName: '小欧 亲属肾移植', tagList: tags(711, '肾移植', '活体供肾', '重点随访', '曾有排异') }],
    ]),
);

function tags(firstTie: number, ...names: string[]): Tag[] {
  return names.map((tagName, index) => ({ tagId: tagNamed(tagName).id, tagName, tagUserId: firstTie + index }));
}

/** To read and to change. */
export function notesOf(world: Parameters<typeof notes>[0], viewerId: number, patientId: number): PatientNotes {
  const key = `${viewerId}/${patientId}`;
  let found = notes(world).get(key);
  if (!found) notes(world).set(key, (found = { tagList: [] }));
  return found;
}
