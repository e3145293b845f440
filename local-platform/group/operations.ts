import { communityOperations } from './communities';
import { conversationOperations } from './conversations';
import { diagnosisOperations } from './diagnosis';
import { guestOperations } from './guests';
import { joiningOperations } from './joining';
import { memberOperations } from './members';
import { phraseOperations } from './phrases';
import { questionOperations } from './questions';
import { groupQuestionnaireOperations } from './questionnaires';
import { groupReminderOperations } from './reminders';
import { searchOperations } from './search';
import { sentQuestionnaireOperations } from './sent-questionnaires';
import { settingsOperations } from './settings';
import { supplyOperations } from './supplied-indexes';
import { tagOperations } from './tags';
import { groupTreatmentOperations } from './treatment';

/** The communities. Each subject answers its own operations; what they share stands in `records`. */
export const groupOperations = [
  ...communityOperations,
  ...conversationOperations,
  ...diagnosisOperations,
  ...guestOperations,
  ...joiningOperations,
  ...memberOperations,
  ...phraseOperations,
  ...questionOperations,
  ...groupQuestionnaireOperations,
  ...groupReminderOperations,
  ...searchOperations,
  ...sentQuestionnaireOperations,
  ...settingsOperations,
  ...supplyOperations,
  ...tagOperations,
  ...groupTreatmentOperations,
];
