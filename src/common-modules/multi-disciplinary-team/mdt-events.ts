/** What the pages of a consultation tell one another through `AppEvents`. */

/** The user has written an opinion. */
export const opinionWritten = 'getPatientOpinionList:update';

/** The consultation itself has changed: it has ended, or an opinion is gone. */
export const consultationChanged = 'publishFinalOpinion:update';
