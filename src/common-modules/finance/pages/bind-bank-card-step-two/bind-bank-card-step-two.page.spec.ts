/*
 * Walks through the choice of bank and branch with prepared page answers, to prove that a change
 * of bank drops the branch.
 */
import { setStage } from '@core/testing/stage';
import { BindBankCardStepTwoPage } from './bind-bank-card-step-two.page';

it('binds no card with another bank’s branch', async () => {
  const answers: Record<string, object> = {
    'finance/bank-select': { bankCard: { id: 3, bankId: 3, bankName: '江州农商行' } },
    'finance/bank-province-select': { id: 31, name: '江州支行' },
  };
  const bankData = { name: '林若溪', cardNumber: '6230031234567890', bankName: '', verificationCode: '246810' };
  const stage = setStage(BindBankCardStepTwoPage, { params: { bankData, list: [] }, answers });
  expect(stage.text).not.toContain('支行');
  await stage.tap('卡类型');
  await stage.tap('选择支行');
  expect([stage.page.isValid, stage.text]).toEqual([true, expect.stringContaining('江州支行')]);

  // The answers are changed in place, so the next tap gets bank 4 while branch 31 of bank 3 is
  // still chosen.
  answers['finance/bank-select'] = { bankCard: { id: 4, bankId: 4, bankName: '南屏农商行' } };
  await stage.tap('卡类型');
  // Invalid again although the code is still there: only the branch has gone.
  expect([stage.page.isValid, stage.text]).toEqual([false, expect.stringContaining('选择支行')]);
});
