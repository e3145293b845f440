import { circleOperations } from './circles';
import { letterOperations } from './letters';
import { patientOperations } from './patients';
import { peopleOperations } from './people';
import { replyOperations } from './replies';
import { inOwnWords } from './social-operation';
import { topicOperations } from './topics';

/** The circles of friends ("交流圈"): a file a subject, over what `records` holds. */
export const socialOperations = [
  ...circleOperations,
  ...topicOperations,
  ...replyOperations,
  ...peopleOperations,
  ...patientOperations,
  ...letterOperations,
].map(inOwnWords);
