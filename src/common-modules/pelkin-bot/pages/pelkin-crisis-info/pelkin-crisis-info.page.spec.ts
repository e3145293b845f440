/*
 * Checks that 120 in a crisis text can be called, while the 110 in 180/110 stays plain text
 * although it is an emergency number.
 */
import { setStage } from '@core/testing/stage';
import { PelkinCrisisInfoPage } from './pelkin-crisis-info.page';

it('offers to call the ambulance, not a blood pressure', () => {
  const show_content = '血压达到180/110 mmHg以上时，可能是高血压危象。\n\n请立即拨打“120”。';
  const { element } = setStage(PelkinCrisisInfoPage, { params: { info: { show_content } } });
  const links = [...element.querySelectorAll('a, ion-button')].map((link) => link.textContent!.trim());
  expect(links).toEqual(['120', '拨打120']);
});
