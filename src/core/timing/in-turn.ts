/** Begins each piece of work when the one before has ended, however it ended. */
export function inTurn() {
  let latest: Promise<unknown> = Promise.resolve();
  return <T>(work: () => Promise<T>): Promise<T> => {
    const done = latest.then(work);
    latest = done.catch(() => undefined);
    return done;
  };
}
