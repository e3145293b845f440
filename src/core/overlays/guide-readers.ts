import { afterFrame } from '@core/timing/after-frame';

/**
 * Leads screen readers and keyboards from page to page: a new page begins at its title, and on the way back the focus
 * returns to where it was. Dialogs are called by their headings.
 */
export function guideReaders(): void {
  const left = new WeakMap<Element, HTMLElement>();

  // These events do not bubble.
  const onPage = (event: string, act: (page: HTMLElement) => void) =>
    document.addEventListener(event, ({ target }) => act(target as HTMLElement), { capture: true });

  onPage('ionViewWillLeave', (page) => {
    const focused = focusedElement();
    if (page.contains(document.activeElement) && focused) left.set(page, focused);
  });
  const lead = (page: HTMLElement) => {
    const active = document.activeElement;
    // The page has chosen for itself, or an overlay holds the focus.
    if (page.contains(active) || (active && dialogOf(active) !== dialogOf(page))) return;
    const before = left.get(page);
    const title = page.querySelector<HTMLElement>('[role=heading][aria-level="1"], h1');
    title?.setAttribute('tabindex', '-1');
    (before?.isConnected ? before : title)?.focus({ preventScroll: true });
  };
  // The focus needs the whole page measured, which would hold up the frame that shows it.
  onPage('ionViewDidEnter', (page) => void afterFrame().then(() => lead(page)));

  document.addEventListener('ionModalDidPresent', ({ target }) => {
    const modal = target as HTMLElement;
    const heading = modal.querySelector('[role=heading], h1, h2')?.textContent?.trim();
    const frame = modal.shadowRoot?.querySelector('[role=dialog]');
    if (heading && !frame?.hasAttribute('aria-label')) frame?.setAttribute('aria-label', heading);
  });
}

const dialogOf = (element: Element) => element.closest('ion-modal, ion-popover, ion-alert, ion-action-sheet');

/** The framework's buttons hold the real ones inside. */
function focusedElement(): HTMLElement | null {
  let element = document.activeElement;
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement;
  return element as HTMLElement | null;
}
