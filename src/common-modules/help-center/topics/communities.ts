import type { HelpTemplates } from './help-template';

/** Communities, seen by those who join them and by the doctors who lead them. */
export const communities: HelpTemplates = {};
