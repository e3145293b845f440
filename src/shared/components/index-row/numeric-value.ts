/** Whether a lab value is a plain number, such as "12.5" or "-3", so that a unit belongs behind it. */
export function isNumericValue(value: unknown): boolean {
  return /^-?\d+(\.\d+)?$/.test(String(value ?? ''));
}
