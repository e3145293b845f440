/**
 * Whether a name belongs to what a user has typed into a search field of a list that is already there. The text may be
 * a part of the name or, for those who know them, an expression such as "^钙|磷"; a lone "(" is just a character.
 */
export function matchesName(name: string | null | undefined, text: string): boolean {
  if (!name) return !text;
  if (name.toLowerCase().includes(text.toLowerCase())) return true;
  try {
    return new RegExp(text, 'i').test(name);
  } catch {
    return false;
  }
}
