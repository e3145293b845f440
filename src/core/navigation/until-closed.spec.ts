/*
 * Checks what a component inside a page gets from `untilClosed` when that page is covered, shown
 * again or closed, before or after the reply comes. The fixtures stand in no router outlet, so a
 * page counts as covered only through the life-cycle events that `leavePage` and `enterPage`
 * dispatch and `PageOnScreen` hears on the document. Each case starts its request through
 * `waiting` and reads the outcome from `open.seen`.
 */
import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Session } from '@core/login/session';
import { Subject } from 'rxjs';
import { enterPage, leavePage } from './testing/page-life';
import { untilClosed } from './until-closed';

@Component({ selector: 'part-of-page', template: '' })
class PartOfPage {
  readonly untilClosed = untilClosed();
}

@Component({ template: '<part-of-page />', imports: [PartOfPage] })
class AnyPage {
  @ViewChild(PartOfPage) readonly part!: PartOfPage;
}

describe('untilClosed', () => {
  function openPage() {
    const page = TestBed.createComponent(AnyPage);
    page.detectChanges();
    return page;
  }

  const open = { seen: '' };
  // A timer fires after the pending promise callbacks, so what a reply sets off has reached
  // `open.seen` by then.
  const turn = () => new Promise((resolve) => setTimeout(resolve));
  /** Has a part of a page wait for a reply, and tells what it has been given by now. */
  const waiting = (request: Subject<string>) => {
    const page = openPage();
    // Set anew because the cases share `open`. It stays 'waits' while the promise is pending,
    // whereas a missing result becomes the text 'undefined'.
    open.seen = 'waits';
    void page.componentInstance.part.untilClosed(request).then((reply) => (open.seen = String(reply)));
    return page;
  };

  it.each<[string, (page: ReturnType<typeof openPage>) => unknown, string]>([
    ['another page is left', () => leavePage(openPage()), 'reply'],
    ['the page is covered', leavePage, 'waits'],
    ['the page is covered and shows again', (page) => leavePage(page).then(() => enterPage(page)), 'reply'],
    ['the page is closed', (page) => page.destroy(), 'undefined'],
  ])('when %s', async (_meanwhile, happens, seen) => {
    const request = new Subject<string>();
    const page = waiting(request);
    await happens(page);
    // Whatever happens, the request is not aborted.
    expect(request.observed).toBe(true);
    request.next('reply');
    await turn();
    expect(open.seen).toBe(seen);
  });

  it.each([
    ['shows again', 'reply', (page: ReturnType<typeof openPage>) => enterPage(page)],
    ['is closed', 'undefined', async (page: ReturnType<typeof openPage>) => page.destroy()],
    [
      'shows again to another user',
      'undefined',
      (page: ReturnType<typeof openPage>) => {
        // The owner noted when the reply came is compared as the page enters, so the change must
        // precede `enterPage`.
        TestBed.inject(Session).changeOwner();
        return enterPage(page);
      },
    ],
  ])('holds what has come while the page was covered until it %s', async (_end, seen, happens) => {
    const request = new Subject<string>();
    const page = waiting(request);
    await leavePage(page);
    request.next('reply');
    await turn();
    expect(open.seen).toBe('waits');
    await happens(page);
    await turn();
    expect(open.seen).toBe(seen);
  });
});
