import { HashLocationStrategy, Location, PlatformLocation } from '@angular/common';
import { Injectable, inject } from '@angular/core';

/** So many steps back can follow one another before the first is undone, and still none leaves the app. */
const SPARE_ENTRIES = 5;

interface Steps {
  /** The user stepped back in the web view's history. */
  back: () => void;
  /** The user typed an address, or followed a plain link. */
  open: (address: string) => void;
}

/**
 * Keeps the whole app in one entry of the web view's history: opening and closing pages only changes the address of that
 * entry, so the history never disagrees with the open pages.
 *
 * Below it lie entries that are never shown. A step back ends there, is undone at once, and is reported instead.
 */
@Injectable()
export class AppLocationStrategy extends HashLocationStrategy {
  private readonly browser = inject(PlatformLocation);

  /** Counts the app's entries from the bottom. */
  private position = 0;
  private address = super.path();
  private state: unknown = null;
  /** Set while a step back is being undone; the browser then stands on another entry. */
  private isAway = false;

  /** From now on steps in the history are reported. */
  watchSteps(steps: Steps): void {
    // After a reload the entries are there.
    this.position = this.positionOf(this.browser.getState()) ?? 0;
    this.write();
    this.browser.onPopState(({ state }) => this.onStep(state, steps));
    // Web views skip entries that were added without a tap: the first step back would leave the app.
    addEventListener('click', () => this.addSpareEntries(), { capture: true, once: true });
  }

  private addSpareEntries(): void {
    while (this.position < SPARE_ENTRIES) {
      this.position++;
      this.browser.pushState(this.ownState(), '', this.prepareExternalUrl(this.address));
    }
  }

  override path(): string {
    return this.address;
  }

  override pushState(state: unknown, title: string, path: string, query: string): void {
    this.replaceState(state, title, path, query);
  }

  override replaceState(state: unknown, _title: string, path: string, query: string): void {
    this.address = path + Location.normalizeQueryParams(query);
    this.state = state;
    if (!this.isAway) this.write();
  }

  /** The query before the "#" stays: it says how the app was opened, also after a reload. */
  override prepareExternalUrl(address: string): string {
    return this.browser.search + super.prepareExternalUrl(address);
  }

  /** The router is not told of steps in the history. */
  override onPopState(): void {}

  private onStep(state: unknown, { back, open }: Steps): void {
    const position = this.positionOf(state);
    if (position === undefined) {
      const typed = super.path();
      // Typing the address that is shown adds no entry.
      if (typed !== this.address) this.position++;
      this.write();
      open(typed);
    } else if (position < this.position) {
      this.isAway = true;
      this.browser.historyGo!(this.position - position);
    } else if (this.isAway) {
      this.isAway = false;
      this.write();
      back();
    }
  }

  private write(): void {
    this.browser.replaceState(this.ownState(), '', this.prepareExternalUrl(this.address));
  }

  private ownState() {
    return { ...(this.state as object | null), position: this.position };
  }

  private positionOf(state: unknown) {
    return (state as { position?: number } | null)?.position;
  }
}
