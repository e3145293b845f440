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
import { type Observable, first, firstValueFrom, map, of, race, take, timer } from 'rxjs';

const ends = [NavigationEnd, NavigationCancel, NavigationError];

interface FrameworkPage {
  element: HTMLElement;
  ref: ComponentRef<unknown>;
  unlistenEvents: () => void;
}

/** The page that the app's own outlet shows: a tab shell with whatever its tabs hold, or a page above it. */
@Injectable({ providedIn: 'root' })
export class PageOnScreen {
  private readonly router = inject(Router);
  private readonly outlets = inject(ChildrenOutletContexts);
  private readonly entered = new WeakSet<EventTarget>();

  constructor() {
    inject(NgZone).runOutsideAngular(() =>
      document.addEventListener('ionViewDidEnter', ({ target }) => this.entered.add(target!), { capture: true }),
    );
  }

  /** Tells a page that is entered again from one that is only opening. */
  hasEntered(page: EventTarget): boolean {
    return this.entered.has(page);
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
   * Says whether another page covers this part of the app, once it is clear which page shows. Dialogs stand beside the
   * pages, and no page covers them.
   */
  covers(part: Node): Observable<boolean> {
    if (!this.element?.parentElement?.contains(part)) return of(false);
    return this.settled().pipe(map(() => !!this.element && !this.element.contains(part)));
  }
}
