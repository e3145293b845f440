import { Injectable } from '@angular/core';

const layout =
  /^(1[1-5]|2[1-3]|3[1-7]|4[1-6]|5[0-4]|6[1-5]|71|8[12])\d{4}(19|2\d)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/;
const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const checkCharacters = '10X98765432';

/** The last character of an identity number, which follows from the 17 digits before it. */
export function checkCharacter(id: string): string {
  const sum = weights.reduce((total, weight, index) => total + weight * Number(id[index]), 0);
  return checkCharacters.charAt(sum % 11);
}

/** Checks and reads resident identity numbers of 18 characters (GB 11643-1999). */
@Injectable({ providedIn: 'root' })
export class IdCardUtils {
  isIdCard(id: string): boolean {
    if (!this.hasLayout(id)) return false;

    const month = Number(id.slice(10, 12));
    const birth = new Date(Number(id.slice(6, 10)), month - 1, Number(id.slice(12, 14)));
    if (birth.getMonth() !== month - 1 || birth.getTime() > Date.now()) return false;

    return id.slice(17).toUpperCase() === checkCharacter(id);
  }

  /** It is written like one, whether or not its last character is right. */
  hasLayout(id: string): boolean {
    return layout.test(id);
  }

  /** Of a number that `isIdCard` has accepted. */
  getSex(id: string): { value: 1 | 2; name: '男' | '女' } {
    return Number(id[16]) % 2 === 0 ? { value: 2, name: '女' } : { value: 1, name: '男' };
  }

  /** "1990-05-07" with the separator "-", "19900507" without one. */
  getBirth(id: string, separator = ''): string {
    return [id.slice(6, 10), id.slice(10, 12), id.slice(12, 14)].join(separator);
  }

  /** In whole years, on a day written as "1990-05-07". */
  getAge(id: string, today: string): number {
    const birth = this.getBirth(id, '-');
    return Number(today.slice(0, 4)) - Number(birth.slice(0, 4)) - (today.slice(5) < birth.slice(5) ? 1 : 0);
  }
}
