import { worldPart } from '../framework/world';

export interface PatientNotes {
  /** The name under which the viewer remembers the person. */
  memoName?: string;
  tagList: { tagId: number; tagName: string }[];
}

/** What doctors keep for themselves about their patients, by the two user ids. */
const notes = worldPart(
  () =>
    new Map<string, PatientNotes>([
      ['2001/1001', { tagList: tags('高血压', '糖尿病') }],
      ['2001/1004', { memoName: '小欧 亲属肾移植', tagList: tags('肾移植', '活体供肾', '重点随访', '曾有排异') }],
    ]),
);

function tags(...names: string[]) {
  return names.map((tagName, index) => ({ tagId: 801 + index, tagName }));
}

/** To read and to change. */
export function notesOf(world: Parameters<typeof notes>[0], viewerId: number, patientId: number): PatientNotes {
  const key = `${viewerId}/${patientId}`;
  let found = notes(world).get(key);
  if (!found) notes(world).set(key, (found = { tagList: [] }));
  return found;
}
