/**
 * Keeps taps from the pages until the function returned is called, or for a second: a second tap would reach the page
 * that is about to leave, and close two pages, or open another one beside the first.
 */
export function coverPages(): () => void {
  const cover = document.createElement('div');
  cover.style.cssText = 'position: absolute; inset: 0; z-index: 1';
  document.querySelector('ion-router-outlet')?.after(cover);
  // What takes longer must not lock the app.
  const limit = setTimeout(() => cover.remove(), 1000);
  return () => {
    clearTimeout(limit);
    cover.remove();
  };
}
