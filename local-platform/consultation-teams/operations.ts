import { consultationOperations } from './consultations';
import { launchOperations } from './launch';
import { teamOperations } from './teams';

/** Consultation teams, what they hold, and how a doctor launches it. */
export const consultationTeamOperations = [...teamOperations, ...consultationOperations, ...launchOperations];
