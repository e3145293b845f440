/*
 * Checks that splitting an advice leaves the numbers to call at the odd positions, where `split`
 * puts what its one group captured.
 */
import { withNumbersApart } from './advice-text.component';

describe('the numbers to call in an advice', () => {
  it.each([
    ['血压达到180/110 mmHg以上时，请立即拨打120。', ['120']],
    ['请拨打 120，或打“110”、叫119', ['120', '110', '119']],
    ['电话：0791-88886666，热线12356', ['0791-88886666', '12356']],
    ['每天走110步，24小时后打电话给医生，费用120元', []],
    [null, []],
  ])('%s', (text, numbers) => {
    expect(withNumbersApart(text).filter((_part, position) => position % 2)).toEqual(numbers);
  });
});
