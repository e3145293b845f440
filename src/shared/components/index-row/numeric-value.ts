/** Whether a lab value is a plain number, such as "12.5" or "-3", so that a unit belongs behind it. */
export function isNumericValue(value: unknown): boolean {
  return /^-?\d+(\.\d+)?$/.test(String(value ?? ''));
}

/**
 * Whether what stands in the field of a numeric index may be saved: "+3" and "7." as well, but neither "01", ".5" nor
 * anything with a blank.
 */
export function isEnteredNumber(value: unknown): boolean {
  return /^[+-]?(0|[1-9]\d*)(\.\d*)?$/.test(String(value ?? ''));
}
