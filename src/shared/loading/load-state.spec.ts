/*
 * Checks when `LoadStateComponent` repeats a failed load and when it keeps a place. The first test
 * puts two failed records on one page and sends entry events, counting retries by name; the second
 * compares what is drawn with and without earlier content.
 */
import { TestBed } from '@angular/core/testing';
import { LoadStateComponent, type Loading } from './load-state.component';

it('tries again what has failed when its page is entered again, unless the page does', async () => {
  const tries: string[] = [];
  const state = (name: string): Loading => ({
    loading: false,
    failed: true,
    isEmpty: false,
    isThere: false,
    reason: '',
    retry: async () => tries.push(name),
  });
  const [loadedOnce, loadedOnEntry] = [state('once'), state('on entry')];
  const [page, other] = ['div', 'div'].map((name) => document.body.appendChild(document.createElement(name)));
  const elements = [loadedOnce, loadedOnEntry].map((of) => {
    const fixture = TestBed.createComponent(LoadStateComponent);
    fixture.componentRef.setInput('of', of);
    return fixture.nativeElement as Node;
  });
  page.append(...elements);
  // Runs after the component's capturing listener on `document` but before its timeout, which then
  // finds `failed` false and leaves this record alone.
  page.addEventListener('ionViewWillEnter', () => (loadedOnEntry.failed = false));

  const enter = async (entered: Node) => {
    for (const event of ['ionViewWillEnter', 'ionViewDidEnter']) entered.dispatchEvent(new CustomEvent(event));
    // This timer is set after the component's own, so any retry has begun once it resolves.
    await new Promise((resolve) => setTimeout(resolve));
  };
  // A failure may come while the page is still opening.
  await enter(page);
  await enter(other);
  await enter(other);
  expect(tries).toEqual([]);
  // The first entry cleared this; without a new failure, the missing retry would prove nothing.
  loadedOnEntry.failed = true;
  await enter(page);
  expect(tries).toEqual(['once']);
});

it('keeps the place of what is to come, and takes none below what is there already', () => {
  const fixture = TestBed.createComponent(LoadStateComponent);
  const draw = (isThere: boolean) => {
    const of: Loading = { loading: true, failed: false, isEmpty: false, isThere, reason: '', retry: async () => {} };
    fixture.componentRef.setInput('of', of);
    fixture.detectChanges();
    return !!(fixture.nativeElement as Element).querySelector('.shape');
  };
  expect([draw(false), draw(true)]).toEqual([true, false]);
});
