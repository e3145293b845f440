/*
 * Pins down the exact markup that stored and typed texts turn into, and the way back to typed
 * text.
 */
import { linesToMarkup, markupToTyped, spacedToMarkup, typedToMarkup, withoutQuotes } from './markup';

// "\r\n" gives two breaks because each character is replaced by itself, and a typed "<" becomes
// "&#60;" before tags are looked for.
it('stored texts keep their lines, and what users typed is no markup', () => {
  expect(linesToMarkup('a\r\nb↵c\\nd<b>e</b>')).toBe('a<br><br>b<br>c<br>d<b>e</b>');
  expect(linesToMarkup('血压<SBP 90或>180<br />则停药，钾<K\n')).toBe('血压&lt;SBP 90或>180<br />则停药，钾&lt;K<br>');
  expect(linesToMarkup('V1导联R<S，V5导联R>S或R<S　V6导联R>S')).toBe('V1导联R&lt;S，V5导联R>S或R&lt;S　V6导联R>S');
  expect([linesToMarkup(7), linesToMarkup(''), linesToMarkup(undefined)]).toEqual(['7', '', '数据异常']);
  expect(typedToMarkup('血糖<b & "高"\n')).toBe('血糖&#60;b &#38; &#34;高&#34;<br>');
  expect(spacedToMarkup('a  b\nc')).toBe('a&nbsp;&nbsp;b<br>c');
  expect(markupToTyped('周三<br/>答疑<br>1&nbsp;次')).toBe('周三\n答疑\n1 次');
  expect(withoutQuotes('"他说"好""')).toBe('他说"好"');
});
