import { Location } from '@angular/common';
import { Injectable, NgZone, inject, untracked } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { Changes } from '@core/http/changes';
import { userChanges } from '@core/login/session';
import { ToastUtils } from '@core/overlays/toast-utils';
import { inTurn } from '@core/timing/in-turn';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject, filter, firstValueFrom, lastValueFrom } from 'rxjs';
import { EMPTY_PAGE } from './empty-page';
import { HistoryStack, type NavigationEntry, type NavigationState, answerOpener, areAlike } from './history-stack';
import { loadRoutesLazily } from './lazy-routes';
import { ownAddress, shownPage, withoutMarks } from './page-addresses';
import { coverPages, coverUntilOpen } from './page-change-cover';
import { PageOnScreen } from './page-on-screen';
import type { AnswerOf, Given, ParamsOf } from './page-params';
import { watchSwipes } from './swipe-back';
import { WaysBack } from './way-back';

interface Opened<Result> {
  /**
   * The value the page is closed with; missing when it is closed without one. Never settles when the page is left by
   * `back` without a value, `backPages` or `replace`.
   */
  result: Promise<Result | undefined>;
}

/**
 * Opens and closes the app's pages by their addresses:
 *
 *     const { result } = await this.appNavCtrl.push('mall/shipping-address/edit', { address });
 *     const saved = await result;
 *
 * The opened page reads `getParams<'mall/shipping-address/edit'>()` and answers with `pop(address)`. What it is given, and
 * what it answers with, its feature says in `PageParams` and `PageAnswers`.
 *
 * `historyStack` says at once which pages are to be open. The screen framework's views follow, one change after the
 * other; where the framework goes ahead (a swipe, a tab, a link), the stack follows it.
 */
@Injectable({ providedIn: 'root' })
export class AppNavController {
  private readonly zone = inject(NgZone);
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly navCtrl = inject(NavController);
  private readonly pageOnScreen = inject(PageOnScreen);
  private readonly toastUtils = inject(ToastUtils);
  private readonly waysBack = inject(WaysBack);
  private readonly changes = inject(Changes);
  private readonly changesInTurn = inTurn();

  readonly historyStack = new HistoryStack();
  /** Parameters and answer channel of the latest `push` or `replace`. */
  cachedNavData?: NavigationState;

  private latestPush?: { entry: NavigationEntry; opened: Promise<Opened<unknown>> };
  private shownPath?: string;
  /** The pages on which the user has had the server change something. Those below them show how it was. */
  private readonly changed = new Set<Element>();
  /** Resolves when the pages stand still. */
  private pagesMoved?: Promise<void>;

  constructor() {
    this.router.events
      .pipe(filter((event) => event instanceof NavigationEnd))
      .subscribe((event) => this.followRouter(event));
    this.router.events
      .pipe(filter((event) => event instanceof NavigationStart))
      .subscribe(() => void firstValueFrom(this.pageOnScreen.settled()).finally(coverUntilOpen()));
    this.changes.begun.subscribe((page) => page && this.isOpen(page) && this.changed.add(page));
    loadRoutesLazily();
    userChanges().subscribe(() => this.forgetTabs());
  }

  /** Loads how pages slide in. On a slow line the first one would wait for it, and the tap seem to be lost. */
  async prepare(): Promise<void> {
    const { pageSlide } = await import('./page-slide');
    document.querySelector('ion-router-outlet')!.animation = pageSlide;
  }

  /** Opens the first page of a feature. */
  startModule<Address extends string>(url: Address, ...given: Given<Address>): Promise<Opened<AnswerOf<Address>>> {
    return this.push(url, ...given);
  }

  push<Address extends string>(
    url: Address,
    ...[params, { animated = true } = {}]: Given<Address, [options?: { animated?: boolean }]>
  ): Promise<Opened<AnswerOf<Address>>> {
    this.fixWebviewKeyboard();
    const latest = this.latestPush;
    const isOpening = latest && !latest.entry.page && latest.entry === this.historyStack.getCurrentState();
    // A second tap, while the feature's code is still loading.
    if (isOpening && latest.entry.url === this.normalizeUrl(url) && areAlike(latest.entry.state?.params, params)) {
      return latest.opened as Promise<Opened<AnswerOf<Address>>>;
    }

    const entry = this.createEntry(url, params);
    this.historyStack.pushState(entry);
    const opened = this.open<AnswerOf<Address>>(entry, { animated });
    this.latestPush = { entry, opened };
    return opened;
  }

  /** Puts a page in the place of the current one, without a transition. */
  replace<Address extends string>(url: Address, ...[params]: Given<Address>): Promise<Opened<AnswerOf<Address>>> {
    this.fixWebviewKeyboard();
    const entry = this.createEntry(url, params);
    const replaced = this.historyStack.getCurrentState();
    this.historyStack.replaceState(entry);
    this.stopForgottenOpening();
    return this.open<AnswerOf<Address>>(entry, { replaced, animated: false });
  }

  /**
   * For pages that lie side by side, as the tabs of a feature do: shows the one that is open at this address as the user
   * has left it, or opens it with these parameters. Nothing slides.
   */
  switchTo<Address extends string>(url: Address, ...[params]: Given<Address>): void {
    const address = this.normalizeUrl(url);
    if (!this.historyStack.getState(address)) {
      void this.push<string>(url, params, { animated: false });
      return;
    }
    this.fixWebviewKeyboard();
    this.historyStack.backToState(address);
    void this.showTop(false);
  }

  /**
   * Closes every page, the tabs' pages too, and builds the one at this address anew. For another user: nothing stays
   * that was built or loaded for the former one. Whoever waits for the answer of a closed page waits for ever.
   */
  async startOver(url: string): Promise<Opened<unknown>> {
    // The framework would show an address that is open already by the page that stands there.
    const empty: NavigationEntry = { address: EMPTY_PAGE };
    this.historyStack.entries.splice(0, Infinity, empty);
    this.changed.clear();
    this.stopForgottenOpening();
    await this.inTurn(() => this.navCtrl.navigateRoot(EMPTY_PAGE, { info: empty }));
    return this.replace(url);
  }

  /** Has the page on the screen enter once more, so that it loads what it shows: for a user who has logged in again. */
  reenter(): void {
    this.pageOnScreen.enterAgain(this.pageOnScreen.element);
  }

  /** The user wants to go back: the page closes, unless it has a way back of its own (`wayBack`). */
  goBack(): void {
    const ownWay = this.waysBack.of(this.pageOnScreen.element);
    if (ownWay) return void ownWay();
    this.pop();
  }

  /** Closes the current page and answers its opener. The page at the bottom answers too, but stays. */
  pop(value?: unknown): void {
    this.fixWebviewKeyboard();
    if (this.historyStack.getStackDepth() > 1) {
      const closed = this.historyStack.popState();
      // The opener goes on when its page is the current one again.
      void this.showTop().finally(() => answerOpener(closed, value));
    } else {
      answerOpener(this.historyStack.getCurrentState(), value);
      // A tab may hold further pages of its own.
      void this.inTurn(() => this.navCtrl.pop());
    }
  }

  /**
   * Returns to the nearest page with this address, whatever query it was opened with; when none is open, opens it above
   * the page at the bottom. A value is what the page there gets for the one that it had opened, as the end of a way over
   * several pages.
   */
  back(url: string, value?: unknown): void {
    this.fixWebviewKeyboard();
    const address = this.normalizeUrl(url);
    const { entries } = this.historyStack;
    const open = [...entries].reverse().find(({ url: own }) => own === address || own?.split('?')[0] === address);
    if (!open) {
      void this.backToBottom(address);
      return;
    }
    const opened = entries[entries.indexOf(open) + 1];
    this.historyStack.backToState(open.url!);
    const entry = this.historyStack.getCurrentState()!;
    // A tab shell may show another tab by now.
    if (entry.page?.tabs.length) entry.address = address;
    void this.showTop().finally(() => value !== undefined && answerOpener(opened, value));
  }

  /**
   * Goes back this many pages, but never past the one at the bottom. A value is for the page that shows then, as with
   * `back`.
   */
  backPages(count: number, value?: unknown): void {
    this.fixWebviewKeyboard();
    let opened: NavigationEntry | undefined;
    for (; count > 0 && this.historyStack.getStackDepth() > 1; count--) opened = this.historyStack.popState();
    void this.showTop().finally(() => value !== undefined && answerOpener(opened, value));
  }

  /** What the opener of the current page passed. */
  getParams<Address extends string = string>(): ParamsOf<Address> | undefined {
    const state =
      this.entryBeingBuilt()?.state ??
      this.historyStack.getState(this.getCurrentUrlSegments()) ??
      // A tab, or a page that was opened through the router.
      this.cachedNavData;
    return state?.params as ParamsOf<Address> | undefined;
  }

  /** With a leading "/", and without a trailing one or "/index.html". */
  normalizeUrl(url: string): string {
    const address = this.location.normalize(url);
    return address.startsWith('/') ? address : `/${address}`;
  }

  /** The current address without its query. */
  getCurrentUrlSegments(): string {
    return withoutMarks(this.location.path().split('?')[0]!);
  }

  /** Has the web view lower the soft keyboard, which would stay over the next page. */
  fixWebviewKeyboard(): void {
    try {
      const event = new KeyboardEvent('focusout', { bubbles: true, cancelable: true, view: window });
      document.body.dispatchEvent(event);
    } catch {
      // A web view that cannot create the event keeps its keyboard.
    }
  }

  private createEntry(url: string, params?: object): NavigationEntry {
    this.cachedNavData = { params, popEvent: new Subject() };
    const address = this.normalizeUrl(url);
    const { cachedNavData: state, historyStack } = this;
    return { url: address, wanted: address, state, address: ownAddress(address, historyStack.entries) };
  }

  private async open<Result>(
    entry: NavigationEntry,
    { replaced, animated }: { replaced?: NavigationEntry; animated: boolean },
  ): Promise<Opened<Result>> {
    const result = lastValueFrom(entry.state!.popEvent, { defaultValue: undefined }) as Promise<Result | undefined>;
    try {
      await this.inTurn(async () => {
        if (!this.historyStack.entries.includes(entry)) return;
        if (!animated) this.navCtrl.setDirection('forward', false, 'forward');
        await this.router.navigateByUrl(entry.address!, { info: entry });
      });
    } catch (error) {
      void this.toastUtils.showToast('页面打开失败，请检查网络后重试。仍打不开时，请重新打开应用。');
      throw error;
    } finally {
      // Nothing was opened: there is no such address, the feature's code did not load, or the user has gone elsewhere.
      if (!entry.page) this.historyStack.exchange(entry, replaced);
    }
    return { result };
  }

  private showTop(slides = true): Promise<void> {
    this.stopForgottenOpening();
    const entry = this.historyStack.getCurrentState()!;
    this.tellLeftBehind(entry);
    return this.inTurn(async () => {
      if (!this.historyStack.entries.includes(entry) || entry.address === this.router.url) return;
      // A page that is left for the next one at once need not slide in.
      const animated = slides && entry === this.historyStack.getCurrentState();
      await this.navCtrl.navigateBack(entry.address!, { animated, info: entry });
    });
  }

  private isOpen(page: Element): boolean {
    return this.historyStack.entries.some((entry) => entry.page?.element === page);
  }

  private tellLeftBehind({ page }: NavigationEntry): void {
    const closed = [...this.changed].filter((other) => !this.isOpen(other));
    closed.forEach((other) => this.changed.delete(other));
    if (closed.length && page?.element) this.changes.leftBehind.next(page.element);
  }

  /** Returns to the tab shell at the bottom, and opens the address above it unless one of its tabs shows that page. */
  private async backToBottom(address: string): Promise<void> {
    const bottom = this.historyStack.getStateByIndex(0)!;
    while (this.historyStack.getStackDepth() > 1) this.historyStack.popState();
    const { path = '', tabs = [] } = bottom.page ?? {};
    const tab = tabs.find((name) => `${address}/`.startsWith(`/${name}/`));
    if (tab) bottom.address = `${path}/${tab}`;
    await this.showTop();
    const isShown = tab && `${this.router.url}/`.startsWith(`${path}${address}/`);
    if (!isShown) await this.push(address);
  }

  /** The tabs hold pages of the former user. Their shell is built anew when somebody comes back to it. */
  private forgetTabs(): void {
    const pages = this.historyStack.entries.map(({ page }) => (page?.tabs.length ? undefined : page?.element));
    this.pageOnScreen.keepOnly([this.pageOnScreen.element, ...pages]);
  }

  /**
   * The router drops a change that is still running for the next one, and the framework hides the wrong page when several
   * changes wait for the end of one transition.
   */
  private inTurn<T>(change: () => Promise<T>): Promise<T> {
    const uncover = coverPages();
    return this.changesInTurn(async () => {
      await this.pagesMoved;
      // A phone's plugin calls back from outside, and the screen would not follow the page that opens then.
      return this.zone.run(change);
    }).finally(uncover);
  }

  /** A page that left the stack while its code was loading need not open any more. */
  private stopForgottenOpening(): void {
    const navigation = untracked(this.router.currentNavigation);
    const entry = navigation?.extras.info as NavigationEntry | undefined;
    if (entry && !this.historyStack.entries.includes(entry)) navigation!.abort();
  }

  private entryBeingBuilt(): NavigationEntry | undefined {
    const isBuilding = untracked(this.router.currentNavigation)?.finalUrl?.toString() === this.router.url;
    return isBuilding ? this.entryOnItsWay() : undefined;
  }

  /** The page that the controller is bringing to the screen, unless it has left the stack again. */
  private entryOnItsWay(): NavigationEntry | undefined {
    const navigation = untracked(this.router.currentNavigation);
    return this.historyStack.entries.find((entry) => entry === navigation?.extras.info);
  }

  private followRouter({ url, urlAfterRedirects }: NavigationEnd): void {
    // A change that showed nothing new has left its direction behind. "Back" would empty the framework's views when the
    // next page opens.
    this.navCtrl.setDirection('forward');

    const page = shownPage(this.router.routerState.snapshot.root);
    if (!page) return;
    watchSwipes({
      mayStart: () => !untracked(this.router.currentNavigation),
      ownWay: () => this.waysBack.of(this.pageOnScreen.element),
      // The framework moves the pages with the finger, then has the router follow.
      started: (moved) => this.inTurn(() => moved.then(() => firstValueFrom(this.pageOnScreen.settled()))),
    });
    if (page.path !== this.shownPath) {
      this.pagesMoved = this.pageOnScreen.moved().finally(coverPages());
    }
    this.shownPath = page.path;

    const { entries } = this.historyStack;
    const opened = this.entryOnItsWay();
    let entry = entries.find((other) => other.page?.path === page.path);
    if (entry) {
      // What lay above is gone from the screen; pages that are still to be opened stay.
      const left = entries.slice(entries.indexOf(entry) + 1).filter((other) => other.page || other === opened);
      left.forEach((other) => this.historyStack.exchange(other));
      left.forEach((other) => answerOpener(other));
      if (left.length) this.tellLeftBehind(entry);
    } else if (opened) {
      entry = opened;
    } else {
      entry = { url: withoutMarks(urlAfterRedirects) };
      this.historyStack.pushState(entry);
    }
    if (url !== urlAfterRedirects) entry.url = withoutMarks(urlAfterRedirects);
    entry.address = urlAfterRedirects;
    entry.page = { ...page, element: this.pageOnScreen.element };
    this.pageOnScreen.keepOnly(entries.map((other) => other.page?.element));
  }
}
