/** Where the app starts. */
export const HOME = 'tabs-civoran';
