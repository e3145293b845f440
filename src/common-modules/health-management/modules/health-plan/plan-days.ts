const DAY = 86_400_000;

/** The days of a plan, from its first on. */
export function planDays(first: Date, cycle: number): Date[] {
  const [year, month, day] = [first.getFullYear(), first.getMonth(), first.getDate()];
  return Array.from({ length: cycle }, (_, index) => new Date(year, month, day + index));
}

/** So many calendar days lie between two days, however long each of them is. */
export const daysBetween = (from: Date, to: Date): number =>
  Math.round((Date.UTC(...partsOf(to)) - Date.UTC(...partsOf(from))) / DAY);

const partsOf = (date: Date) => [date.getFullYear(), date.getMonth(), date.getDate()] as const;
