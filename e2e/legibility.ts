/**
 * Runs in the browser: text of the page on the screen that is cut off, and controls too small for a finger. Shadow roots
 * count as part of the page, since most controls draw their text there.
 */
export function hardToUse(): string[] {
  const smallest = 44;
  const faults = new Set<string>();
  const pages = document.querySelectorAll('ion-app .ion-page:not(.ion-page-hidden):not(.ion-page-invisible)');
  const root = pages[pages.length - 1];

  const parentOf = (node: Element): Element | null =>
    node.assignedSlot ?? node.parentElement ?? (node.getRootNode() as ShadowRoot).host ?? null;
  const describe = (element: Element) => {
    const text = element.getAttribute('aria-label') || element.textContent || '';
    return `${element.tagName.toLowerCase()} "${text.trim().replace(/\s+/g, ' ').slice(0, 20)}"`;
  };

  function lookAtTexts(parent: Element | ShadowRoot) {
    for (const node of parent.childNodes) {
      if (node instanceof Text && node.data.trim()) lookAtText(node);
      if (node instanceof HTMLElement && !/^(STYLE|SCRIPT|CANVAS)$/.test(node.tagName)) lookAtTexts(node);
    }
    if (parent instanceof Element && parent.shadowRoot) lookAtTexts(parent.shadowRoot);
  }

  function lookAtText(text: Text) {
    const range = document.createRange();
    range.selectNodeContents(text);
    const { left, right, top, bottom, width, height } = range.getBoundingClientRect();
    const owner = text.assignedSlot ?? text.parentElement ?? (text.getRootNode() as ShadowRoot).host;
    if (width < 2 || height < 2 || getComputedStyle(owner).visibility === 'hidden') return;
    // Painted once it is scrolled into view. A slot has no box of its own, and would never be visible.
    if (!(text.parentElement ?? owner).checkVisibility({ contentVisibilityAuto: true })) return;
    // Only for screen readers.
    if (text.parentElement?.closest('.for-readers')) return;
    let [scrollsAcross, scrollsDown] = [false, false];
    for (let box: Element | null = owner; box; box = parentOf(box)) {
      const { display, overflowX, overflowY } = getComputedStyle(box);
      if (display === 'contents' || display === 'inline') continue;
      const edge = box.getBoundingClientRect();
      scrollsAcross ||= /auto|scroll/.test(overflowX) && box.scrollWidth > box.clientWidth + 1 && !box.matches('main');
      scrollsDown ||= /auto|scroll/.test(overflowY);
      const isCutAcross = !scrollsAcross && overflowX !== 'visible' && (right > edge.right + 1 || left < edge.left - 1);
      const isCutDown = !scrollsDown && overflowY !== 'visible' && (bottom > edge.bottom + 3 || top < edge.top - 3);
      if (isCutAcross || isCutDown) {
        faults.add(`cut text "${text.data.trim().slice(0, 20)}"`);
        return;
      }
    }
  }

  /** How far the control answers from its middle, whatever it is drawn like. */
  function lookAtControl(control: Element) {
    const { visibility, pointerEvents } = getComputedStyle(control);
    if (!control.getClientRects().length || visibility === 'hidden' || pointerEvents === 'none') return;
    control.scrollIntoView({ block: 'center', inline: 'center' });
    const { left, top, width, height } = control.getBoundingClientRect();
    const answersAt = (x: number, y: number) => {
      let hit = document.elementFromPoint(left + width / 2 + x, top + height / 2 + y);
      while (hit && hit !== control) hit = parentOf(hit);
      return !!hit;
    };
    if (!answersAt(0, 0)) return;
    const reach = (x: number, y: number) => {
      let steps = 0;
      while (steps < smallest && answersAt(x * (steps + 1), y * (steps + 1))) steps++;
      return steps;
    };
    const across = reach(-1, 0) + reach(1, 0) + 1;
    const down = reach(0, -1) + reach(0, 1) + 1;
    // Edges between pixels may cost one.
    if (Math.min(across, down) < smallest - 1) faults.add(`touch area of ${across}×${down}, ${describe(control)}`);
  }

  lookAtTexts(root);
  const controls = 'a[href], button, ion-button, ion-item[button], ion-segment-button, ion-tab-button, [role=button]';
  // The rows of a long list repeat their controls.
  const seen = new Set<string>();
  for (const control of root.querySelectorAll(controls)) {
    const name = describe(control);
    if (seen.has(name) || seen.size === 150 || control.matches('ion-button button, ion-searchbar button')) continue;
    seen.add(name);
    lookAtControl(control);
  }
  return [...faults];
}
