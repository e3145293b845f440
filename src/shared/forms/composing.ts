/**
 * Says whether a key still belongs to a word that an input method is putting together. Enter then takes the word over, and
 * sends or searches nothing. Some web views have ended the word by then, and tell only by the key's old code.
 */
export function isComposing(event: Event): boolean {
  const { isComposing, keyCode } = event as KeyboardEvent;
  return isComposing || keyCode === 229;
}
