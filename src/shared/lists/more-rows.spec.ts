/*
 * Replaces the browser's `IntersectionObserver` by one that reports the foot as in view after each
 * look, so that `MoreRowsComponent` loads page after page without any scrolling until an empty one
 * stops it.
 */
import { TestBed } from '@angular/core/testing';
import { pageWith } from '@core/navigation/testing/page-life';
import { MoreRowsComponent } from './more-rows.component';
import { pagedList } from './paged-list';

it('fills a high screen, and asks no more once a page of an endless list brings nothing, which is its end', async () => {
  /** Sees the foot of the list at all times. */
  class HighScreen {
    constructor(private readonly tell: (entries: { isIntersecting: boolean }[]) => void) {}
    private due?: ReturnType<typeof setTimeout>;
    /**
     * Tells later and not within the call, as a browser does; `disconnect` takes back what is
     * still due.
     */
    observe = () => (this.due = setTimeout(() => this.tell([{ isIntersecting: true }])));
    disconnect = () => clearTimeout(this.due);
  }
  vi.stubGlobal('IntersectionObserver', HighScreen);
  const asked: number[] = [];
  const load = async ({ pageNum }: { pageNum: number }) => {
    asked.push(pageNum);
    await new Promise((resolve) => setTimeout(resolve, 5));
    // Page 1 brings 1 and 2, page 2 brings 3, and any later page is empty.
    return [[1, 2], [3]][pageNum - 1] ?? [];
  };
  const list = pageWith(() => pagedList(load, { end: 'never' })).componentInstance.has;
  const fixture = TestBed.createComponent(MoreRowsComponent);
  fixture.componentRef.setInput('list', list);
  fixture.componentRef.setInput('end', '无更多内容');
  // A text shown too early would leave a second entry, such as "after 2 pages".
  const ends = new Set<string>();
  void list.refresh();
  for (let turn = 0; turn < 40; turn++) {
    fixture.detectChanges();
    if (fixture.nativeElement.textContent.includes('无更多内容')) ends.add(`after ${asked.length} pages`);
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
  expect([asked, list.rows, [...ends]]).toEqual([[1, 2, 3], [1, 2, 3], ['after 3 pages']]);
  vi.unstubAllGlobals();
});
