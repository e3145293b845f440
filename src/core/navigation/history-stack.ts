import type { Subject } from 'rxjs';

export interface NavigationState {
  /** What the opener passed. The opened page gets this very record, not a copy. */
  params?: object;
  /** Brings the page's answer to its opener: one value at most, then it closes. */
  popEvent: Subject<unknown>;
}

/** A page of the app's own outlet. */
export interface ShownPage {
  /** Its address without what follows for an open tab. */
  path: string;
  /** The routes of its tabs; only a tab shell has some. */
  tabs: string[];
  element?: HTMLElement;
}

/** One opened page. The first one has neither address nor state until the app opens its home. */
export interface NavigationEntry {
  /** The address the page was opened with, or ended at after a redirect. */
  url?: string;
  /** The one that its opener named. */
  wanted?: string;
  state?: NavigationState;
  /**
   * Where the router shows this very page: with the mark that tells a repeated address apart, and with the open tab of
   * a tab shell.
   */
  address?: string;
  /** Missing while the page is still being opened. */
  page?: ShownPage;
}

export function answerOpener(entry: NavigationEntry | undefined, value?: unknown): void {
  entry?.state?.popEvent.next(value);
  entry?.state?.popEvent.complete();
}

/** Says whether two openers pass the same, as two taps on one control do. Ids come as numbers or as texts. */
export function areAlike(params: unknown, others: unknown): boolean {
  try {
    const [one, other] = [params, others].map((value) =>
      JSON.stringify(value, (_name, item: unknown) => (typeof item === 'number' ? String(item) : item)),
    );
    return one === other;
  } catch {
    // A record that leads back to itself.
    return params === others;
  }
}

/** The opened pages from the bottom to the one on the screen, each with its parameters and its way to answer. */
export class HistoryStack {
  readonly entries: NavigationEntry[] = [{}];

  /** The state of the nearest entry with exactly this address. */
  getState(url: string): NavigationState | undefined {
    return [...this.entries].reverse().find((entry) => entry.url === url)?.state;
  }

  getStackDepth(): number {
    return this.entries.length;
  }

  /** Counted from the bottom. */
  getStateByIndex(index: number): NavigationEntry | undefined {
    return this.entries[index];
  }

  getCurrentState(): NavigationEntry | undefined {
    return this.entries.at(-1);
  }

  /** Puts the entry in the place of the top one. */
  replaceState(entry: NavigationEntry): void {
    this.entries.splice(-1, 1, entry);
  }

  pushState(entry: NavigationEntry): void {
    this.entries.push(entry);
  }

  popState(): NavigationEntry | undefined {
    return this.entries.pop();
  }

  /** Removes entries from the top until the top one has this address, or none is left. */
  backToState(url: string): void {
    const address = url.startsWith('/') ? url : `/${url}`;
    while (this.entries.length && this.getCurrentState()?.url !== address) this.popState();
  }

  /** Takes an entry out, wherever it stands, and puts the other one there when one is given. */
  exchange(entry: NavigationEntry, other?: NavigationEntry): void {
    const index = this.entries.indexOf(entry);
    if (index >= 0) this.entries.splice(index, 1, ...(other ? [other] : []));
  }
}
