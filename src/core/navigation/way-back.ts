import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';

type WayBack = () => unknown;

/** The pages that do something else than close when the user wants to go back. */
@Injectable({ providedIn: 'root' })
export class WaysBack {
  private readonly own = new Map<Node, WayBack>();

  of(page: Element | undefined): WayBack | undefined {
    return [...this.own].find(([part]) => page?.contains(part))?.[1];
  }

  set(part: Node, wayBack: WayBack): void {
    this.own.set(part, wayBack);
  }

  delete(part: Node): void {
    this.own.delete(part);
  }
}

/**
 * For a page that has a question before it closes, or leads elsewhere. It is asked by every way back: the arrow in the
 * header, the phone's back key, the browser's, and the swipe from the edge:
 *
 *     constructor() {
 *       wayBack(() => this.leave());
 *     }
 *
 *     async leave() {
 *       const message = '您有数据未保存，是否放弃修改?';
 *       if (!this.isChanged || (await this.alertUtils.confirm({ message }))) this.appNavCtrl.pop();
 *     }
 *
 * `pop` itself asks nothing: it closes the page once that is done.
 */
export function wayBack(leave: WayBack): void {
  const part = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const waysBack = inject(WaysBack);
  waysBack.set(part, leave);
  inject(DestroyRef).onDestroy(() => waysBack.delete(part));
}
