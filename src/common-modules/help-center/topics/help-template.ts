/** Pictures show the app across the whole width of a phone, in its own pixels, and from top to bottom what matters. */
export const PICTURE_WIDTH = 390;
export const PICTURE_FOLDER = 'assets/imgs/help/';

export interface HelpPicture {
  src: string;
  /** What is to be seen, for those who do not see it. */
  alt: string;
  height: number;
}

/** What a topic says: paragraphs, and pictures below the paragraph that they belong to. */
export interface HelpTemplate {
  heading: string;
  blocks: readonly (string | HelpPicture)[];
}

/** Templates by the type of the topic that shows them. */
export type HelpTemplates = Readonly<Record<string, HelpTemplate>>;

/** All there is to show, in order. A type may stand in it more than once. */
export type HelpCatalogue = readonly (readonly [type: string, template: HelpTemplate])[];

/**
 * A picture that `npm run help-pictures` takes, by its file’s name without ".png". It shows so much of the screen’s
 * height.
 */
export const picture = (name: string, alt: string, height = 400): HelpPicture => ({
  src: `${PICTURE_FOLDER}${name}.png`,
  alt,
  height,
});
