import { familyOperations } from './families';
import { orderOperations } from './orders';
import { queueOperations } from './queue';

export const videoDoctorOperations = [...orderOperations, ...queueOperations, ...familyOperations];
