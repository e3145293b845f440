/*
 * Loads the module just for its click listener and taps a list whose rows delete themselves.
 */
import './second-tap';

it('spares the row that moves up under the finger when the tapped one goes, and no other', () => {
  const page = document.createElement('div');
  page.className = 'ion-page';
  page.innerHTML = [...'abcd'].map((row) => `<button>${row}</button>`).join('');
  page.addEventListener('click', ({ target }) => (target as Element).remove());
  document.body.append(page);
  const leftAfterTap = (clientY: number) => {
    page.firstElementChild!.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: 20, clientY }));
    return page.textContent;
  };
  // The tap at 105 is 5 pixels from the first and is swallowed; the one at 200 is 100 away and
  // removes b.
  expect([100, 105, 200].map(leftAfterTap)).toEqual(['bcd', 'bcd', 'cd']);
});
