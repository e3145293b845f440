import type { HelpTemplates } from './help-template';

/** Reports that the app interprets, and the circles in which patients talk. */
export const reportsAndCircles: HelpTemplates = {};
