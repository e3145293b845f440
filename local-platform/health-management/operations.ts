import { assessmentOperations } from './assessments';
import { planOperations } from './runs';

/** What comes of how the user lives, and the plans to live healthier. */
export const healthManagementOperations = [...assessmentOperations, ...planOperations];
