import type { MdtPatient } from '../../mdt-launch';

/** The patients of one community, unfolded or not. */
export interface PatientCommunity {
  title: string;
  checked: boolean;
  patients: MdtPatient[];
  /** How many patients stand before them. */
  start: number;
}

/** In the order in which the communities first come up. What is folded in the list before stays so. */
export function byCommunity(patients: readonly MdtPatient[], before: PatientCommunity[] = []): PatientCommunity[] {
  const folded = new Set(before.filter(({ checked }) => !checked).map(({ title }) => title));
  const titles = new Map<string, MdtPatient[]>();
  for (const patient of patients) {
    const title = patient.expertCircleName ?? '';
    titles.set(title, [...(titles.get(title) ?? []), patient]);
  }
  let total = 0;
  return [...titles].map(([title, members]) => {
    total += members.length;
    return { title, checked: !folded.has(title), patients: members, start: total - members.length };
  });
}
