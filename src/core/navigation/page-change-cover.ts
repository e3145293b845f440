/**
 * Covers the pages until the change that has just begun is over. A second tap would still reach the page that is
 * leaving: it would close two pages, or open the same one twice.
 */
export function coverPageChange(): void {
  const outlet = document.querySelector('ion-router-outlet');
  if (!outlet) return;
  const cover = document.createElement('div');
  cover.style.cssText = 'position: absolute; inset: 0; z-index: 1';
  outlet.after(cover);
  const uncover = () => cover.remove();
  outlet.addEventListener('ionNavDidChange', uncover, { once: true });
  // A change that fails reports no end.
  setTimeout(uncover, 1000);
}
