/** A day counted back from today, so that the samples never grow old. Days to come have negative counts. */
export function daysAgo(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() - days);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

/** The moment as "yyyy-MM-dd HH:mm:ss". */
export const now = () => `${daysAgo(0)} ${new Date().toTimeString().slice(0, 8)}`;
