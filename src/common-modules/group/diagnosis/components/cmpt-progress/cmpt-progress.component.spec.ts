/*
 * Drives the progress bar with fake timers and compares the width of its inner div at chosen
 * moments. A row names the moment the data comes, if it does, and the percent expected at each
 * time; undefined means that the div is gone.
 */
import { TestBed } from '@angular/core/testing';
import { CmptProgressComponent } from './cmpt-progress.component';

describe('the bar of a page that loads', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  // The first row follows the paces: 40 steps of 20 ms end at 800, 20 of 100 ms at 2800, 20 of 200
  // ms at 6800. In the last, the step already under way still ends at 1900 with 51, and 1 ms steps
  // follow.
  it.each<[string, number | undefined, [at: number, percent: number | undefined][]]>([
    ['slows down and rests', undefined, [[800, 40], [2800, 60], [6800, 80], [60_000, 80]]], // prettier-ignore
    ['ends when the data comes late', 10_000, [[9999, 80], [10_010, 90], [10_020, undefined]]], // prettier-ignore
    ['ends when the data comes early', 0, [[20, 1], [119, undefined]]], // prettier-ignore
    ['takes the new pace with the next step', 1801, [[1899, 50], [1901, 52], [1950, undefined]]], // prettier-ignore
  ])('%s', (_title, loadedAt, expected) => {
    const bar = TestBed.createComponent(CmptProgressComponent);
    bar.detectChanges();
    let now = 0;
    const goTo = (time: number) => {
      vi.advanceTimersByTime(time - now);
      now = time;
    };
    for (const [at, percent] of expected) {
      if (loadedAt !== undefined && loadedAt <= at && !bar.componentInstance.success) {
        goTo(loadedAt);
        bar.componentRef.setInput('success', true);
        bar.detectChanges();
      }
      goTo(at);
      bar.detectChanges();
      const width = bar.nativeElement.querySelector('div')?.style.width;
      expect([at, width]).toEqual([at, percent === undefined ? undefined : `${percent}%`]);
    }
  });
});
