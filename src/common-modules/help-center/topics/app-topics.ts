import { communities } from './communities';
import type { HelpCatalogue } from './help-template';
import { meAndConsultations } from './me-and-consultations';
import { records } from './records';
import { reportsAndCircles } from './reports-and-circles';

/** What the topics say in the phone shell. */
export const appTopics: HelpCatalogue = Object.entries({
  ...records,
  ...communities,
  ...reportsAndCircles,
  ...meAndConsultations,
});
