interface TimeLeft {
  year: number;
  month: number;
  day: number;
  hour: number;
  minute: number;
  second: number;
}

const DAY = 86_400;

/** Counts years of 365 days first, and months of 30 days in what is left of them. */
export function timeLeft(milliseconds: number): TimeLeft {
  let rest = Math.floor(milliseconds / 1000);
  const take = (seconds: number) => {
    const count = Math.floor(rest / seconds);
    rest %= seconds;
    return count;
  };
  return {
    year: take(365 * DAY),
    month: take(30 * DAY),
    day: take(DAY),
    hour: take(3600),
    minute: take(60),
    second: rest,
  };
}
