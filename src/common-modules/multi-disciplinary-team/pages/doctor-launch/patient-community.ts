import type { MdtPatient } from '../../mdt-launch';

/** The patients of one community, unfolded or not. */
export interface PatientCommunity {
  title: string;
  checked: boolean;
  patients: MdtPatient[];
  /** How many patients stand before them. */
  start: number;
}

/** In the order in which the communities first come up. */
export function byCommunity(patients: readonly MdtPatient[]): PatientCommunity[] {
  const titles = new Map<string, MdtPatient[]>();
  for (const patient of patients) {
    const title = patient.expertCircleName ?? '';
    titles.set(title, [...(titles.get(title) ?? []), patient]);
  }
  let total = 0;
  return [...titles].map(([title, members]) => {
    total += members.length;
    return { title, checked: true, patients: members, start: total - members.length };
  });
}
