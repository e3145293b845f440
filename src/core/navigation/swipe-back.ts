interface SwipeWatcher {
  mayStart: () => boolean;
  /** What the page does instead of closing, if anything. It stays where it is meanwhile. */
  ownWay: () => (() => unknown) | undefined;
  /**
   * The promise given settles when the pages stand still again, whether the user went back or not; the one returned, when
   * the app has taken note.
   */
  started: (moved: Promise<unknown>) => Promise<unknown>;
}

const watched = new WeakSet<object>();

/**
 * Tells of the user's swipes back. The framework alone would let a page open while two others follow the finger, and end
 * with none of the three on the screen.
 */
export function watchSwipes({ mayStart, ownWay, started }: SwipeWatcher): void {
  const outlet = document.querySelector('ion-router-outlet');
  const framework = outlet?.swipeHandler;
  if (!framework || watched.has(framework)) return;
  const handler: typeof framework = {
    canStart: () => {
      const way = mayStart() && ownWay();
      if (way) onceSwiped(way);
      return !way && mayStart() && framework.canStart();
    },
    onStart: () => {
      const enterPage = holdLifeCycle(outlet);
      // Its type hides what it returns.
      const moved = Promise.resolve(framework.onStart() as unknown);
      void started(moved).finally(enterPage);
    },
    onEnd: (completes) => framework.onEnd(completes),
  };
  outlet.swipeHandler = handler;
  watched.add(handler);
}

/** Follows the finger that has just come down at the edge of the screen. */
function onceSwiped(act: () => unknown): void {
  let start: number | undefined;
  let end = 0;
  const move = ({ touches }: TouchEvent) => {
    end = touches[0]!.clientX;
    start ??= end;
  };
  const lift = () => {
    removeEventListener('touchmove', move);
    removeEventListener('touchcancel', lift);
    removeEventListener('touchend', lift);
    if (start !== undefined && end - start > innerWidth / 4) act();
  };
  addEventListener('touchmove', move, { passive: true });
  addEventListener('touchcancel', lift);
  addEventListener('touchend', lift);
}

/**
 * The framework has the page below enter as soon as the finger moves: it would load before its opener has been answered,
 * and perhaps for nothing. So neither page hears of a swipe before it has led back, and the one below enters only when
 * the function returned is called.
 */
function holdLifeCycle(outlet: Element): () => void {
  const events = ['ionViewWillLeave', 'ionViewWillEnter', 'ionViewDidEnter', 'ionViewDidLeave'];
  let entered: EventTarget | null = null;
  const hold = (event: Event) => {
    const page = event.target as Element;
    if (page.parentElement !== outlet) return;
    if (event.type === 'ionViewDidLeave') {
      release();
      page.dispatchEvent(new CustomEvent('ionViewWillLeave'));
    } else {
      event.stopPropagation();
      if (event.type === 'ionViewDidEnter') entered = page;
    }
  };
  const release = () => events.forEach((event) => window.removeEventListener(event, hold, true));
  events.forEach((event) => window.addEventListener(event, hold, true));

  return () => {
    release();
    // The opener still has to read its answer.
    setTimeout(() => {
      entered?.dispatchEvent(new CustomEvent('ionViewWillEnter'));
      entered?.dispatchEvent(new CustomEvent('ionViewDidEnter'));
    });
  };
}
