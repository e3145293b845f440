/** Resolves when what has just changed is on the screen: for work that would hold up the frame that shows it. */
export function afterFrame(): Promise<void> {
  return new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
}
