const textOrNumber = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g;

/**
 * Reads what a server has written. A whole number with more digits than a number holds here, such as that of a hospital's
 * receipt, comes as a text with all of them; sent back, it is a text, which the servers read as well.
 */
export function readJson<T>(json: string): T {
  if (!/\d{16}/.test(json)) return JSON.parse(json);
  const isTooLong = (part: string) => /^-?\d{16,}$/.test(part) && !Number.isSafeInteger(Number(part));
  return JSON.parse(json.replace(textOrNumber, (part) => (isTooLong(part) ? `"${part}"` : part)));
}
