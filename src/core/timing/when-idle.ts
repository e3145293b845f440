/**
 * Resolves when the app has nothing to do: for work that nobody waits for, and that would hold up what somebody does wait
 * for.
 */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    // The web view of an iPhone does not know of idle times.
    if (!window.requestIdleCallback) setTimeout(resolve, 200);
    else requestIdleCallback(() => resolve(), { timeout: 2000 });
  });
}
