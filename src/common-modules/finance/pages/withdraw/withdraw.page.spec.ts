/*
 * Fills in the withdrawal page, taps its buttons and checks three things: what the user is told,
 * what is sent and whether the page closes. The limits are tried from both sides, with amounts and
 * totals as numbers and as text.
 */
import { TestBed } from '@angular/core/testing';
import { setStage } from '@core/testing/stage';
import { WithdrawPage } from './withdraw.page';

const apply = 'moneyFlow/applyWithdrawal';

/**
 * The default answer accepts the withdrawal; a test passes its own to be refused.
 */
async function stageWith(withdrawableTotal?: unknown, answer: object = { code: 0, message: '已受理' }) {
  const stage = setStage(WithdrawPage, {
    user: { userId: 7, withdrawableTotal: withdrawableTotal as number },
    // The server need not know what was withdrawn this month.
    replies: {
      'bank/myBankCard': [{ bankCardId: 1, cardNumber: '6230010012345670018' }],
      [apply]: answer,
    },
  });
  await stage.enter();
  // Typed in advance, so that a test fails or passes by the amount and not for want of a code.
  stage.page.verificationCode = '246810';
  return stage;
}

describe('WithdrawPage', () => {
  // The first row breaks two rules, 5000.01 being over the limit and over the total of 100, and so
  // fixes which message wins. In floating point 1.1 * 100 is 110.00000000000001 and 8.29 * 100 is
  // 828.9999999999999, yet both amounts have to pass.
  it.each<[money: number | string, total: unknown, told: string, sent: number[]]>([
    [5000.01, 100, '提现金额不能高于￥5000', []],
    [0.99, 100, '提现金额不能低于过￥1', []],
    ['100.01', '100', '提现金额不能高于可提现金额', []],
    [1.005, 100, '提现金额最多保留两位小数', []],
    [100, '100.00', '已受理', [100]],
    // Neither is the same as its hundredfold in fractions.
    [1.1, 100, '已受理', [1.1]],
    ['8.29', 100, '已受理', [8.29]],
  ])('withdraws %s of %j: %s', async (money, total, told, sent) => {
    const stage = await stageWith(total);
    stage.page.money = money;
    await stage.tap('提现');
    expect(stage.told).toEqual([told]);
    expect(stage.sent(apply).map((form) => (form as { money: number }).money)).toEqual(sent);
    // The page closes once for a form that was sent, and not at all when the amount was turned
    // down.
    expect(stage.closedWith).toHaveLength(sent.length);
  });

  it('takes all of a total that comes as text, and nothing of none', async () => {
    const stage = await stageWith('1280.50');
    await stage.tap('全部');
    expect([stage.page.money, stage.page.canWithdraw]).toEqual([1280.5, true]);
    // The test bed cannot be set up again once it is in use, so the second stage needs a reset.
    TestBed.resetTestingModule();
    const poor = await stageWith();
    await poor.tap('全部');
    expect([poor.page.money, poor.page.canWithdraw]).toEqual([0, false]);
  });

  it('sends a code that begins with 0 as it was typed, and stays open after a refusal', async () => {
    const stage = await stageWith(100, { code: -1, message: '验证码错误' });
    stage.page.money = 50;
    stage.page.verificationCode = '012345';
    await stage.tap('提现');
    // As a number the code would be 12345, one digit short.
    expect(stage.sent(apply)).toMatchObject([{ verificationCode: '012345' }]);
    expect([stage.told, stage.closedWith]).toEqual([['验证码错误'], []]);
  });
});
