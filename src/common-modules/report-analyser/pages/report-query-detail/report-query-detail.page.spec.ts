/*
 * Checks that an imaging conclusion appears as escaped text with its line breaks, and that a
 * finding without one leaves the place empty.
 */
import { setStage } from '@core/testing/stage';
import { ReportQueryDetailPage } from './report-query-detail.page';

it('shows the conclusion of an imaging examination line by line', async () => {
  const jcjl = '1. 左肾囊肿 <2cm\n2. 前列腺增生';
  const stage = setStage(ReportQueryDetailPage, {
    params: { reportParam: { reportId: 7, isDicom: 1 } },
    replies: { 'ocrAPPReport/getIndexList': { yxjcxm: [{ jcbw: '腹部', jcmc: '腹部超声', jcjl }, { jcbw: '胸部' }] } },
  });
  await stage.enter();
  const [abdomen, chest] = stage.element.querySelectorAll('section');
  // The "<" has to arrive as text, not markup, while "\n" becomes a line break.
  expect(abdomen.querySelector('p:last-child')!.innerHTML).toContain('1. 左肾囊肿 &lt;2cm<br>2. 前列腺增生');
  expect(chest.textContent).toMatch(/检查结论：\s*$/);
});
