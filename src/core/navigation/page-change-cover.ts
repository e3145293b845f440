/** From then on, a user wonders whether the tap has counted. */
const MOMENT = 300;

/**
 * Keeps taps from the pages until the function returned is called, or for a second: a second tap would reach the page
 * that is about to leave, and close two pages, or open another one beside the first.
 */
export function coverPages(): () => void {
  // What takes longer must not lock the app.
  return cover(1000);
}

/** The same while the code of a page is on its way, which takes many seconds on a slow line. The user sees that it does. */
export function coverUntilOpen(): () => void {
  const sign = document.createElement('p');
  sign.className = 'opening';
  sign.role = 'status';
  const timer = setTimeout(() => sign.append('正在打开...'), MOMENT);
  const uncover = cover(30_000, sign);
  return () => {
    clearTimeout(timer);
    uncover();
  };
}

function cover(longest: number, ...signs: Node[]): () => void {
  const element = document.createElement('div');
  element.style.cssText = 'position: absolute; inset: 0; z-index: 1; display: grid; place-items: center';
  element.append(...signs);
  document.querySelector('ion-router-outlet')?.after(element);
  const limit = setTimeout(() => element.remove(), longest);
  return () => {
    clearTimeout(limit);
    element.remove();
  };
}
