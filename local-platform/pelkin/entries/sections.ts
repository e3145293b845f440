import type { KnowledgeSection } from '../knowledge';

/** Sections by their headings. Every line of a text is a paragraph. */
export const sectionsFrom = (texts: Record<string, string>): KnowledgeSection[] =>
  Object.entries(texts).map(([heading, text]) => [
    heading,
    text
      .split('\n')
      .map((line) => `<p>${line}</p>`)
      .join(''),
  ]);
