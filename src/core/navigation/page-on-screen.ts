import { Injectable, inject, untracked } from '@angular/core';
import {
  ChildrenOutletContexts,
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  PRIMARY_OUTLET,
  Router,
} from '@angular/router';
import type { IonRouterOutlet } from '@ionic/angular/common';
import { type Observable, first, map, of } from 'rxjs';

const ends = [NavigationEnd, NavigationCancel, NavigationError];

/** The page that the app's own outlet shows: a tab shell with whatever its tabs hold, or a page above it. */
@Injectable({ providedIn: 'root' })
export class PageOnScreen {
  private readonly router = inject(Router);
  private readonly outlets = inject(ChildrenOutletContexts);

  get element(): HTMLElement | undefined {
    const outlet = this.outlets.getContext(PRIMARY_OUTLET)?.outlet as IonRouterOutlet | null | undefined;
    return outlet?.activatedComponentRef?.location.nativeElement as HTMLElement | undefined;
  }

  /** Emits when no page is on its way to the screen. */
  settled(): Observable<unknown> {
    if (!untracked(this.router.currentNavigation)) return of(undefined);
    return this.router.events.pipe(first((event) => ends.some((end) => event instanceof end)));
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
