interface SwipeWatcher {
  mayStart: () => boolean;
  /** The promise settles when the pages stand still again, whether the user went back or not. */
  started: (moved: Promise<unknown>) => void;
}

const watched = new WeakSet<object>();

/**
 * Tells of the user's swipes back. The framework alone would let a page open while two others follow the finger, and end
 * with none of the three on the screen.
 */
export function watchSwipes({ mayStart, started }: SwipeWatcher): void {
  const outlet = document.querySelector('ion-router-outlet');
  const framework = outlet?.swipeHandler;
  if (!framework || watched.has(framework)) return;
  const handler: typeof framework = {
    canStart: () => mayStart() && framework.canStart(),
    // Its type hides what it returns.
    onStart: () => started(Promise.resolve(framework.onStart() as unknown)),
    onEnd: (completes) => framework.onEnd(completes),
  };
  outlet.swipeHandler = handler;
  watched.add(handler);
}
