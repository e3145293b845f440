type Open = <Overlay extends { present(): Promise<void> }>(
  kind: unknown,
  create: () => Promise<Overlay>,
) => Promise<Overlay | undefined>;

/**
 * Shows overlays, but no second one of a kind while the first is on its way: the second tap comes before the first
 * overlay covers the page. Gives the overlay once it is shown, and nothing to the second tap.
 */
export function openOnce(): Open {
  const opening = new Set<unknown>();
  return async (kind, create) => {
    if (opening.has(kind)) return undefined;
    opening.add(kind);
    try {
      const overlay = await create();
      await overlay.present();
      return overlay;
    } finally {
      opening.delete(kind);
    }
  };
}
