import '@theme/icons';

// jsdom has no layout and none of the browser interfaces that Ionic's overlays ask for at load.
globalThis.matchMedia ??= ((query: string) => ({
  matches: false,
  media: query,
  addEventListener: () => undefined,
  removeEventListener: () => undefined,
  addListener: () => undefined,
  removeListener: () => undefined,
})) as unknown as typeof matchMedia;

/** A screen on which nobody scrolls: the foot of a list never comes into view. */
globalThis.IntersectionObserver ??= class {
  observe() {}
  disconnect() {}
} as unknown as typeof IntersectionObserver;

// Patient, so that a busy machine fails nothing.
vi.setConfig({ testTimeout: 30_000 });
