/*
 * Plays the finance home page against prepared user details and server replies. It checks how
 * totals are written, when a card may be bound and what a deletion leaves on the page.
 */
import { type Scene, setStage } from '@core/testing/stage';
import { FinanceHomePage } from './finance-home.page';

const stageWith = (scene: Scene) => setStage(FinanceHomePage, scene);

const card = { bankCardId: 5, bankName: '江东银行', cardNumber: '6230010012345670018' };

describe('FinanceHomePage', () => {
  it('writes every total as money, whether it comes as a number, as text or not at all', async () => {
    // The cast lets text into a field typed as a number. The withdrawable total is left out, and
    // has to read as zero.
    const stage = stageWith({
      user: { userId: 7, incomeTotal: '1234.5' as never, incomeTaxTotal: 0.1 },
    });
    expect(stage.text).toContain('累计收入（元） ￥1,234.50');
    expect(stage.text).toContain('个人所得税（元）￥0.10');
    expect(stage.text).toContain('可提现金额（元）￥0.00');
  });

  it.each([
    [{ phone: '13800000000' }, '请先前往个人信息界面完善姓名...'],
    [{}, '请先前往个人信息界面完善手机号码...'],
    [{ phone: '13800000000', name: '林若溪' }, undefined],
  ])('binds a card for %j: %s', async (user, told) => {
    const stage = stageWith({ user: { userId: 7, ...user }, replies: { 'bank/myBankCard': [] } });
    await stage.enter();
    await stage.tap('点击添加');
    // Exactly one of the two happens: a message or the next page. With neither phone nor name,
    // only the phone is asked for.
    expect(stage.told).toEqual(told ? [told] : []);
    expect(stage.opened).toEqual(told ? [] : [['finance/bind-bank-card-step-one']]);
  });

  it.each([
    [{ code: 0 }, '删除成功', false],
    [{ code: 1, message: '有未完成的提现' }, '有未完成的提现', true],
  ])('deletes a card where the server answers %j', async (answer, told, isLeft) => {
    const replies = { 'bank/myBankCard': [card], 'bank/cancelBankCard': answer };
    const stage = stageWith({ user: { userId: 7 }, replies });
    await stage.enter();
    await stage.tap('删除');
    // The user's id comes from the account details, the empty code from the server call.
    expect(stage.sent('bank/cancelBankCard')).toEqual([{ bankCardId: 5, userId: 7, verificationCode: '' }]);
    // The card is recognised by its last four digits: gone after code 0, still there after a
    // refusal, whose message is shown as it came.
    expect([stage.told, stage.text.includes('0018')]).toEqual([[told], isLeft]);
  });
});
