/**
 * Whether a name fits what the user has typed to filter a list: it contains the text, or the text is a pattern that
 * finds something in it. A text such as "(" is no pattern, and no fault either.
 */
export function matchesName(name: string | null | undefined, text: string): boolean {
  if (!text) return true;
  if (!name) return false;
  if (name.toLowerCase().includes(text.toLowerCase())) return true;
  try {
    return new RegExp(text, 'i').test(name);
  } catch {
    return false;
  }
}
