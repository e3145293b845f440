/*
 * Gathers the video doctor's order, queue and family operations into one list.
 */
import { familyOperations } from './families';
import { videoOrderOperations } from './orders';
import { videoQueueOperations } from './queue';

export const videoDoctorOperations = [...videoOrderOperations, ...videoQueueOperations, ...familyOperations];
