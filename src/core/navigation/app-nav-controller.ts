import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { NavigationEnd, Router, type NavigationBehaviorOptions } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject, filter, lastValueFrom } from 'rxjs';
import { HistoryStack, type NavigationEntry, type NavigationState } from './history-stack';
import { ownAddress, shownPage, withoutMarks } from './page-addresses';

export interface Opened<Result> {
  /** The value the page is closed with. Stays pending when the page is left by `back`, `backPages` or `replace`. */
  result: Promise<Result | undefined>;
}

/**
 * Opens and closes every page of the app by its address.
 *
 *     const { result } = await this.appNavCtrl.push<Address>('mall/shipping-address/edit', { address });
 *     const saved = await result;
 *
 * The opened page reads `getParams()` and answers with `pop(address)`.
 *
 * `historyStack` says at once which pages are to be open; the screen framework's own pages follow, one change after
 * the other. Where the framework goes ahead (a swipe, a tab, a link), the stack follows it.
 */
@Injectable({ providedIn: 'root' })
export class AppNavController {
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly navCtrl = inject(NavController);

  readonly historyStack = new HistoryStack();
  /** Parameters and answer channel of the latest `push` or `replace`. */
  cachedNavData?: NavigationState;

  private latestPush?: { entry: NavigationEntry; opened: Promise<Opened<unknown>> };
  private pageChange: Promise<unknown> = Promise.resolve();

  constructor() {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe((event) => this.followRouter(event));
  }

  /** Opens the first page of a feature, which loads on first entry. */
  startModule<Result = unknown>(url: string, params?: object): Promise<Opened<Result>> {
    return this.push<Result>(url, params);
  }

  push<Result = unknown>(url: string, params?: object): Promise<Opened<Result>> {
    this.fixWebviewKeyboard();
    const latest = this.latestPush;
    const isSecondTap =
      latest && latest.entry === this.historyStack.getCurrentState() && this.isOpening(latest.entry, url);
    if (isSecondTap) return latest.opened as Promise<Opened<Result>>;

    const entry = this.createEntry(url, params);
    this.historyStack.pushState(entry);
    const opened = this.open<Result>(entry);
    this.latestPush = { entry, opened };
    return opened;
  }

  /** Puts a page in the place of the current one, whose opener gets no answer any more. */
  replace<Result = unknown>(url: string, params?: object): Promise<Opened<Result>> {
    this.fixWebviewKeyboard();
    const entry = this.createEntry(url, params);
    const replaced = this.historyStack.getCurrentState();
    this.historyStack.replaceState(entry);
    this.stopForgottenOpening();
    return this.open<Result>(entry, replaced);
  }

  /** Closes the current page and answers its opener. The page at the bottom stays. */
  pop(value?: unknown): void {
    this.fixWebviewKeyboard();
    if (this.historyStack.getStackDepth() > 1) {
      const closed = this.historyStack.popState();
      void this.returnToTop().finally(() => answer(closed, value));
    } else {
      answer(this.historyStack.getCurrentState(), value);
      // A tab may hold pages of its own.
      void this.inTurn(() => this.navCtrl.pop());
    }
  }

  /** Returns to the nearest page with this address. When there is none, it opens above the page at the bottom. */
  back(url: string): void {
    this.fixWebviewKeyboard();
    const address = this.normalizeUrl(url);
    if (this.historyStack.entries.some((entry) => entry.url === address)) {
      this.historyStack.backToState(address);
      void this.returnToTop();
    } else {
      void this.backToBottom(address);
    }
  }

  /** Goes back n pages, but never past the bottom one. */
  backPages(n: number): void {
    this.fixWebviewKeyboard();
    for (let left = n; left > 0 && this.historyStack.getStackDepth() > 1; left--) this.historyStack.popState();
    void this.returnToTop();
  }

  /** What the opener of the current page passed. */
  getParams<Params extends object = Record<string, unknown>>(): Params | undefined {
    const navigation = this.router.getCurrentNavigation();
    // While a page is being built, its own entry counts, whatever has been pushed since.
    const isBuilding = navigation?.finalUrl?.toString() === this.router.url;
    const built = isBuilding ? this.entryOf(navigation!.extras) : undefined;
    const state = built?.state ?? this.historyStack.getState(this.getCurrentUrlSegments()) ?? this.cachedNavData;
    return state?.params as Params | undefined;
  }

  /** With a leading "/", and without a trailing one or "/index.html". */
  normalizeUrl(url: string): string {
    const address = this.location.normalize(url);
    return address.startsWith('/') ? address : `/${address}`;
  }

  /** The current address without its query. */
  getCurrentUrlSegments(): string {
    return withoutMarks(this.location.path().split('?')[0]);
  }

  /** Lowers the soft keyboard, which would otherwise stay over the next page. */
  fixWebviewKeyboard(): void {
    try {
      const event = new KeyboardEvent('focusout', { bubbles: true, cancelable: true, view: window });
      document.body.dispatchEvent(event);
    } catch {
      // A web view without such events has to do without.
    }
  }

  private createEntry(url: string, params?: object): NavigationEntry {
    const state = { params, popEvent: new Subject<unknown>() };
    this.cachedNavData = state;
    return { url: this.normalizeUrl(url), state, address: ownAddress(url, this.historyStack.entries) };
  }

  private async open<Result>(entry: NavigationEntry, replaced?: NavigationEntry): Promise<Opened<Result>> {
    const result = lastValueFrom(entry.state!.popEvent, { defaultValue: undefined }) as Promise<Result | undefined>;
    try {
      await this.inTurn(async () => {
        if (!this.historyStack.entries.includes(entry)) return;
        if (replaced) this.navCtrl.setDirection('forward', false, 'forward');
        // The framework drops its newest page for this option, so it must be the one that is replaced.
        await this.router.navigateByUrl(entry.address!, { replaceUrl: !!replaced?.page, info: entry });
      });
    } finally {
      // The address does not exist, its code could not be loaded, or something else was opened meanwhile.
      if (!entry.page) this.historyStack.exchange(entry, replaced?.address && !replaced.page ? undefined : replaced);
    }
    return { result };
  }

  private returnToTop(): Promise<void> {
    this.stopForgottenOpening();
    const entry = this.historyStack.getCurrentState()!;
    return this.inTurn(async () => {
      // The framework keeps the direction of a change that shows nothing new, and would empty its stack on the next one.
      if (!this.historyStack.entries.includes(entry) || !entry.address || entry.address === this.router.url) return;
      // When the next page is waiting already, this one need not slide in first.
      const animated = entry === this.historyStack.getCurrentState();
      await this.navCtrl.navigateBack(entry.address, { animated, info: entry });
    });
  }

  private async backToBottom(address: string): Promise<void> {
    const bottom = this.historyStack.getStateByIndex(0)!;
    const tab = bottom.page?.tabs.find((name) => address === `/${name}` || address.startsWith(`/${name}/`));
    if (tab) bottom.address = `${bottom.page!.path}/${tab}`;
    this.historyStack.entries.length = 1;
    await this.returnToTop();
    if (!`${this.router.url}/`.startsWith(`${bottom.page?.path}${address}/`)) await this.push(address);
  }

  /** The router gives up a page change for the next one, and the framework's pages would no longer match the stack. */
  private inTurn<T>(change: () => Promise<T>): Promise<T> {
    const done = this.pageChange.then(change);
    this.pageChange = done.catch(() => undefined);
    return done;
  }

  private isOpening(entry: NavigationEntry, url: string): boolean {
    return !entry.page && entry.url === this.normalizeUrl(url);
  }

  /** A page that left the stack while its code was still loading need not open any more. */
  private stopForgottenOpening(): void {
    const navigation = this.router.getCurrentNavigation();
    const entry = navigation?.extras.info as NavigationEntry | undefined;
    if (entry?.address && !this.historyStack.entries.includes(entry)) navigation!.abort();
  }

  private entryOf({ info }: NavigationBehaviorOptions): NavigationEntry | undefined {
    return this.historyStack.entries.includes(info as NavigationEntry) ? (info as NavigationEntry) : undefined;
  }

  private followRouter({ url, urlAfterRedirects }: NavigationEnd): void {
    const page = shownPage(this.router.routerState.snapshot.root);
    if (!page) return;
    const { extras } = this.router.getCurrentNavigation()!;
    const opened = this.entryOf(extras);

    const { entries } = this.historyStack;
    let entry = entries.find((other) => other.page?.path === page.path);
    if (entry) {
      // Pages that wait for their turn stay.
      const left = entries.slice(entries.indexOf(entry) + 1).filter((other) => other.page || other === opened);
      for (const other of left) {
        this.historyStack.exchange(other);
        answer(other);
      }
    } else if (opened) {
      entry = opened;
    } else {
      const top = this.historyStack.getCurrentState();
      entry = top && !top.state && !top.page ? top : { url: withoutMarks(urlAfterRedirects) };
      if (entry !== top) this.historyStack.pushState(entry);
    }
    if (url !== urlAfterRedirects) entry.url = withoutMarks(urlAfterRedirects);
    entry.address = urlAfterRedirects;
    entry.page = page;
  }
}

function answer(entry: NavigationEntry | undefined, value?: unknown): void {
  entry?.state?.popEvent.next(value);
  entry?.state?.popEvent.complete();
}
