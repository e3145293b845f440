/*
 * Checks what may happen between a request and its reply without costing a component its result.
 * Leaving or destroying its own page drops the reply, while entering that page or leaving another
 * one does not.
 */
import { Component, ViewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { enterPage, leavePage } from './testing/page-life';
import { untilLeft } from './until-left';

@Component({ selector: 'part-of-page', template: '' })
class PartOfPage {
  readonly untilLeft = untilLeft();
}

@Component({ template: '<part-of-page />', imports: [PartOfPage] })
class AnyPage {
  @ViewChild(PartOfPage) readonly part!: PartOfPage;
}

describe('untilLeft', () => {
  function openPage() {
    const page = TestBed.createComponent(AnyPage);
    page.detectChanges();
    return page;
  }

  it.each([
    { meanwhile: 'the page enters', happens: enterPage, result: 'reply' },
    { meanwhile: 'the page is left', happens: leavePage, result: undefined },
    {
      meanwhile: 'the page is left and entered again',
      // Entering does not revive the wait: the leave has already completed it, so the promise
      // holds undefined before the reply comes.
      happens: (page: ReturnType<typeof openPage>) => leavePage(page).then(() => enterPage(page)),
      result: undefined,
    },
    {
      meanwhile: 'the page is taken away',
      happens: async (page: ReturnType<typeof openPage>) => page.destroy(),
      result: undefined,
    },
    { meanwhile: 'another page is left', happens: () => leavePage(openPage()), result: 'reply' },
  ])('gives a part of the page $result when $meanwhile', async ({ happens, result }) => {
    const page = openPage();
    // `untilLeft` listens for a leave only from the call on, so this earlier one does not end the
    // wait. What `happens` does afterwards decides.
    await leavePage(page);
    const request = new Subject<string>();
    const reply = page.componentInstance.part.untilLeft(request);
    await happens(page);
    // Whatever happens, the request is not aborted.
    expect(request.observed).toBe(true);
    request.next('reply');
    expect(await reply).toBe(result);
  });
});
