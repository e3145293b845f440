/*
 * Stored texts as markup for `[innerHTML]`. Bind the result there and nowhere else: the framework cleans what it binds,
 * and nothing here does.
 */

const missing = '数据异常';

/**
 * A stored text whose lines are to stand under one another. Line breaks come as characters, as "↵" and as the two
 * characters "\n"; every one of them breaks the line, and markup in the text keeps its meaning. Nearly all such texts were
 * typed, though: in "血压<SBP 90则停药" the browser would take the half that matters for a tag.
 */
export function linesToMarkup(text: unknown): string {
  if (typeof text !== 'string' && typeof text !== 'number') return missing;
  return String(text)
    .replace(tagOrSign, (found, name?: string) => (isTag(name) ? found : `&lt;${found.slice(1)}`))
    .replace(/\\n|[\r\n↵]/g, '<br>');
}

/** Only a blank, "/" or ">" ends the name of a tag, so there is none in "R<S，V5导联R>S". */
const tagOrSign = /<(?:\/?([a-z]\w*)(?:[ \t\r\n/][^<>]*)?>)?/gi;
const isTag = (name?: string) => !!name && !(document.createElement(name) instanceof HTMLUnknownElement);

/** The same for what users typed: nothing in it is markup. */
export function typedToMarkup(text: unknown): string {
  return linesToMarkup(typeof text === 'string' ? escapeMarkup(text) : text);
}

/** The same with every line break and blank kept, as lists of phrases show it. */
export function spacedToMarkup(text: unknown): string {
  return typedToMarkup(text).replace(/\s/g, '&nbsp;');
}

/** A stored text as it was typed, for a field in which it is changed. */
export function markupToTyped(text: string | null | undefined): string {
  return (text ?? '').replace(/<br *\/?>/g, '\n').replaceAll('&nbsp;', ' ');
}

/** Some servers wrap a text in one pair of quotation marks. */
export function withoutQuotes(text: string): string {
  return text.replace(/^"/, '').replace(/"$/, '');
}

/** Makes every character stand for itself. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
}
