/** More than a slow line takes for a long list, whose place would be lost. */
const PATIENCE = 8000;

/**
 * Keeps the user's taps from what an editor above the page has made outdated, until it has loaded again. On a dead line the
 * user could not even go back meanwhile: after a while the overlay goes, and what it has covered with it.
 */
export function coverOutdated(closeOverlay: () => void, loaded: Promise<boolean>, drop: () => void): Promise<boolean> {
  const patience = setTimeout(() => {
    drop();
    closeOverlay();
  }, PATIENCE);
  return loaded.finally(() => {
    clearTimeout(patience);
    closeOverlay();
  });
}
