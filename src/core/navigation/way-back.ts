import { DestroyRef, ElementRef, Injectable, inject } from '@angular/core';

interface WayBack {
  /** The page, or what stands in it. */
  part: Node;
  leave: () => unknown;
  isTaken?: () => boolean;
}

/** The pages that do something else than close when the user wants to go back. */
@Injectable({ providedIn: 'root' })
export class WaysBack {
  private readonly own = new Set<WayBack>();

  of(page: Element | undefined): WayBack['leave'] | undefined {
    const ways = [...this.own].filter(({ part }) => page?.contains(part));
    // What a page always does goes before what its fields ask for.
    return (ways.find(({ isTaken }) => !isTaken) ?? ways.find(({ isTaken }) => isTaken!()))?.leave;
  }

  add(wayBack: WayBack): () => void {
    this.own.add(wayBack);
    return () => this.own.delete(wayBack);
  }
}

/**
 * For a page that has a question of its own before it closes, or leads elsewhere. It is asked by every way back: the arrow
 * in the header, the phone's back key, the browser's, and the swipe from the edge:
 *
 *     constructor() {
 *       wayBack(() => this.leave());
 *     }
 *
 *     async leave() {
 *       const message = '离开后需要重新排队，是否离开？';
 *       if (await this.alertUtils.confirm({ message })) this.appNavCtrl.pop();
 *     }
 *
 * `pop` itself asks nothing: it closes the page once that is done. With `isTaken`, the page goes this way only while that
 * says so, and closes otherwise. What has been written on a page is looked after by `askBeforeLeaving`.
 */
export function wayBack(leave: () => unknown, isTaken?: () => boolean): void {
  const part = inject<ElementRef<Node>>(ElementRef).nativeElement;
  inject(DestroyRef).onDestroy(inject(WaysBack).add({ part, leave, isTaken }));
}
