/**
 * What is left to pay of a sum once the balance has been used; all in yuan, as the shortest decimal text. Counted in
 * cents, since 12.5 - 3.2 is not quite 9.3.
 */
export function getSplitAmount(sum: string, balance: string): string {
  const cents = Math.round(Number(sum) * 100 - Number(balance) * 100);
  return cents > 0 ? String(cents / 100) : '0';
}
