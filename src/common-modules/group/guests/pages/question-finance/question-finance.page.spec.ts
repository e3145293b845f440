/*
 * Checks which requests the earnings page sends as its date filter is used. The dialog is replaced
 * by a queue of answers, one taken per tap.
 */
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { QuestionFinancePage } from './question-finance.page';

it('asks for the days that were chosen, for all of them once they are cleared, and for nothing after a cancel', async () => {
  // In turn: two days, a cancel, and a cleared choice.
  const chosen = [
    { startTime: '2026-12-01T00:00:00', endTime: '2026-12-31' },
    undefined,
    { startTime: null, endTime: null },
  ];
  const stage = setStage(QuestionFinancePage, {
    params: { expertCircleId: 501 },
    replies: { 'circle/qaMoneyFlow': { totalMoney: '20.00', totalManagementExpense: '2.00' } },
    providers: [{ provide: ModalUtils, useValue: { openDialog: async () => chosen.shift() } }],
  });
  await stage.enter();
  for (let times = 0; times < 3; times++) await stage.tap('筛选');

  const all = { circleId: 501, doctorName: null, startTime: null, endTime: null, pageNum: 1, pageSize: 10 };
  // Entering and three taps make three requests, not four, since the cancel sends none. The time
  // after the “T” is cut off.
  expect(stage.sent('circle/qaMoneyFlow')).toEqual([
    all,
    { ...all, startTime: '2026-12-01', endTime: '2026-12-31' },
    all,
  ]);
});
