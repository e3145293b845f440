import { consultationOperations } from './consultations';
import { discussionLines } from './discussions';
import { launchOperations } from './launch';
import { opinionOperations } from './opinions';
import { teamDoctorOperations } from './team-doctors';
import { teamOperations } from './teams';

/** Consultation teams, what they hold, and how a doctor launches it. */
export const consultationTeamOperations = [
  ...teamOperations,
  ...teamDoctorOperations,
  ...launchOperations,
  ...consultationOperations,
  ...opinionOperations,
  ...discussionLines,
];
