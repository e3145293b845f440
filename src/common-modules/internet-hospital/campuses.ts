import { settings } from '@core/environment/settings';

/** The hospital's two sites, as the user reads them. Records name them by their tags, requests by their codes. */
export const campuses = [
  { label: 'Velmar总部', name: 'Velmar', tag: '01', code: settings.hospitalCampusCodes.main },
  { label: '市区分部', name: '市区', tag: '02', code: settings.hospitalCampusCodes.branch },
] as const;

/** Every tag but that of the main campus means the branch. */
export function campusCodeOf(tag: unknown): string {
  const [main, branch] = campuses;
  return (String(tag) === main.tag ? main : branch).code;
}

/** "Velmar" or "市区", to put before what is there. */
export function campusNameOf(code: string | undefined): string {
  const [main, branch] = campuses;
  return (code === main.code ? main : branch).name;
}

export enum CampusEntry {
  /** For today, paid at once. */
  SameDay = 1,
  /** For a later day. */
  Appointment = 2,
}

/**
 * What the user has chosen last on the registration home. There is one for the whole run of the app; the pages of the
 * road from there to a booking copy it when they are created.
 */
export const registrationContext: {
  ENTRY?: CampusEntry;
  /** Code of the campus. */
  HOSPITAL?: string;
} = {};
