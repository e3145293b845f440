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

// jsdom counts its frames with the timers of the moment: one that a test asks for while timers are faked would never
// come, and none after it either, in any file that the same worker runs later.
const { setTimeout: wait, clearTimeout: stopWaiting } = globalThis;
globalThis.requestAnimationFrame = (draw) => wait(() => draw(performance.now()), 16) as unknown as number;
globalThis.cancelAnimationFrame = (frame) => stopWaiting(frame);

// Files that one worker runs share a storage: an organisation that one had chosen changed what the next one saw.
beforeEach(() => localStorage.clear());

// Patient, so that a busy machine fails nothing.
vi.setConfig({ testTimeout: 30_000 });
