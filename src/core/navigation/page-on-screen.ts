import { type ComponentRef, Injectable, NgZone, inject, untracked } from '@angular/core';
import {
  ChildrenOutletContexts,
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  PRIMARY_OUTLET,
  Router,
} from '@angular/router';
import type { IonRouterOutlet } from '@ionic/angular/common';
import {
  type Observable,
  defer,
  distinctUntilChanged,
  filter,
  first,
  firstValueFrom,
  fromEvent,
  map,
  merge,
  of,
  race,
  startWith,
  switchMap,
  take,
  timer,
} from 'rxjs';

const ends = [NavigationEnd, NavigationCancel, NavigationError];

interface FrameworkPage {
  element: HTMLElement;
  ref: ComponentRef<unknown>;
  unlistenEvents: () => void;
}

/**
 * For a page that can be opened for one thing in several ways, or turns to another: whether it shows what these parameters
 * name. A notification that leads there then has it load again.
 */
export interface KnowsSubject {
  isAbout(params: object): boolean;
}

/** The page that the app's own outlet shows: a tab shell with whatever its tabs hold, or a page above it. */
@Injectable({ providedIn: 'root' })
export class PageOnScreen {
  private readonly router = inject(Router);
  private readonly outlets = inject(ChildrenOutletContexts);
  private readonly entered = new WeakSet<EventTarget>();
  /** Pages that stand open below another one, or behind another tab. */
  private readonly covered = new WeakSet<EventTarget>();

  constructor() {
    // The framework tells only the page itself, but the document sees the event on its way there.
    const onPage = (event: string, act: (page: EventTarget) => void) =>
      document.addEventListener(event, ({ target }) => act(target!), { capture: true });
    inject(NgZone).runOutsideAngular(() => {
      onPage('ionViewDidEnter', (page) => this.entered.add(page));
      onPage('ionViewDidLeave', (page) => this.covered.add(page));
      onPage('ionViewWillEnter', (page) => this.covered.delete(page));
    });
  }

  /** Tells a page that is entered again from one that is only opening. */
  hasEntered(page: EventTarget): boolean {
    return this.entered.has(page);
  }

  /**
   * Has the page or dialog around this part of the app enter once more, so that it loads all that it shows. Says whether
   * there is one.
   */
  enterAgain(part: Node | undefined): boolean {
    let page: Node | null | undefined = part;
    while (page && !this.entered.has(page)) page = page.parentNode;
    for (const event of ['ionViewWillEnter', 'ionViewDidEnter']) page?.dispatchEvent(new CustomEvent(event));
    return !!page;
  }

  /** The page's own class. */
  get instance(): unknown {
    return this.outlet?.activatedComponentRef?.instance;
  }

  get element(): HTMLElement | undefined {
    return this.outlet?.activatedComponentRef?.location.nativeElement as HTMLElement | undefined;
  }

  /**
   * Takes away whatever pages stand below the one on the screen and are not among these, once it has come to rest. By
   * itself the framework closes pages only on the way back to one of them.
   */
  keepOnly(pages: readonly (HTMLElement | undefined)[]): void {
    // The framework keeps its record of the pages to itself.
    const record = (this.outlet as unknown as { stackCtrl?: { views: FrameworkPage[] } } | undefined)?.stackCtrl;
    const closed = record?.views.filter(({ element }) => !pages.includes(element));
    if (!record || !closed?.length) return;
    record.views = record.views.filter((view) => !closed.includes(view));
    this.outlet!.activateEvents.pipe(take(1)).subscribe(() => {
      for (const { ref, unlistenEvents } of closed) {
        ref.destroy();
        unlistenEvents();
      }
    });
  }

  private get outlet() {
    return this.outlets.getContext(PRIMARY_OUTLET)?.outlet as IonRouterOutlet | null | undefined;
  }

  /** Emits when no page is on its way to the screen. */
  settled(): Observable<unknown> {
    if (!untracked(this.router.currentNavigation)) return of(undefined);
    return this.router.events.pipe(first((event) => ends.some((end) => event instanceof end)));
  }

  /** Resolves when the change of page that the router has just made is over for the eye, too. */
  async moved(): Promise<void> {
    if (!this.outlet?.activateEvents) return;
    // A change that fails reports no end.
    await firstValueFrom(race(this.outlet.activateEvents, timer(1000)));
  }

  /**
   * Emits as soon as this part of the app is on the screen: now, or when the user comes back from what covers it. While
   * another page is on its way, it waits to see whether that one shows: it may fail to load, or be this very page.
   */
  whenShown(part: Node): Observable<unknown> {
    const shownAgain = defer(() =>
      eventOf(part, 'ionViewWillEnter').pipe(
        take(1),
        switchMap(() => this.whenShown(part)),
      ),
    );
    const pagesStand = this.isInPage(part) ? this.settled() : of(undefined);
    return pagesStand.pipe(switchMap(() => (this.isCovered(part) ? shownAgain : of(undefined))));
  }

  /** Says whether this part of the app is on the screen, from now on; the beginning of a change counts. */
  shows(part: Node): Observable<boolean> {
    const changes = merge(
      eventOf(part, 'ionViewWillLeave').pipe(map(() => false)),
      eventOf(part, 'ionViewWillEnter').pipe(map(() => true)),
    );
    return changes.pipe(startWith(!this.isCovered(part)), distinctUntilChanged());
  }

  /** Dialogs stand beside the pages, and no page covers them. */
  private isInPage(part: Node): boolean {
    return !!this.element?.parentElement?.contains(part);
  }

  private isCovered(part: Node): boolean {
    if (this.isInPage(part) && !this.element!.contains(part)) return true;
    for (let node: Node | null = part; node; node = node.parentNode) if (this.covered.has(node)) return true;
    return false;
  }
}

/** Emits what happens to the page or dialog in which this part of the app stands. */
function eventOf(part: Node, event: string): Observable<Event> {
  return fromEvent(document, event, { capture: true }).pipe(filter(({ target }) => (target as Node).contains(part)));
}
