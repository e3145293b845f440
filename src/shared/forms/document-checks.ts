import type { FormCheck } from './form-checks';

/** What a passport's, a pass's and another document's number must be like, where the form holds one. */
export function documentChecks(numbers: { passport: string; pass: string; otherpass: string }): FormCheck[] {
  const isLong = (number: string) => !number || number.length >= 6;
  return [
    [isLong(numbers.passport), '护照不正确'],
    [isLong(numbers.pass), '通行证不正确'],
    [isLong(numbers.otherpass), '证件不正确'],
  ];
}
