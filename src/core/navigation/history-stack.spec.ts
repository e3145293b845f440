/*
 * Drives `HistoryStack` by hand, without a router, and reads lookups and depths back from it.
 */
import { Subject } from 'rxjs';
import { HistoryStack, type NavigationEntry } from './history-stack';

const entry = (url: string, params?: object): NavigationEntry => ({
  url,
  state: { params, popEvent: new Subject() },
});

describe('HistoryStack', () => {
  function stackOf(...urls: string[]) {
    const stack = new HistoryStack();
    // A new stack holds one blank entry. It goes first, so that `index` is the place in the stack
    // and depths count only the given pages.
    stack.popState();
    urls.forEach((url, index) => stack.pushState(entry(url, { index })));
    return stack;
  }

  it('finds the nearest page with an address, and only with exactly that address', () => {
    const stack = stackOf('/home', '/record', '/group', '/record', '/group/detail');
    // Index 3, not 1: the search starts at the top.
    expect(stack.getState('/record')?.params).toEqual({ index: 3 });
    expect(stack.getState('record')).toBeUndefined();
  });

  // "record" gets its slash and stops at index 3, which leaves 4; "/record/" matches nothing, so
  // all five go.
  it.each([
    ['record', 4],
    ['/record', 4],
    ['/group', 3],
    ['/record/', 0],
  ])('back to %s leaves %i pages', (url, depth) => {
    const stack = stackOf('/home', '/record', '/group', '/record', '/group/detail');
    stack.backToState(url);
    expect(stack.getStackDepth()).toBe(depth);
  });

  it('can be emptied and filled again', () => {
    const stack = new HistoryStack();
    expect(stack.getCurrentState()).toEqual({});
    stack.popState();
    expect(stack.popState()).toBeUndefined();
    // With nothing to replace, the entry is simply added.
    stack.replaceState(entry('/home'));
    expect(stack.getStackDepth()).toBe(1);
  });
});
