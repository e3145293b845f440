/*
 * Types amounts into the question for a custom reward, and compares the message told with the
 * order sent. The alert only hands its buttons to the test, and the payment dialog reports success
 * at once.
 */
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { PaymentResult } from '@core/payment/payment';
import { setStage } from '@core/testing/stage';
import type { AlertButton, AlertOptions } from '@ionic/angular';
import { RewardHomePage } from './reward-home.page';

const wrong = '请按照要求输入正确的赞赏金额';

// 10000 is the last amount allowed. 1e3 is refused although Number would read it as 1000.
it.each([
  ['0.5', '支付成功'],
  ['10000', '支付成功'],
  ['', '请输入您想要打赏的金额'],
  ['0.00', wrong],
  ['12.345', wrong],
  ['10000.01', wrong],
  ['-3', wrong],
  ['1e3', wrong],
])('a reader who types "%s" reads "%s", and pays just what was typed', async (reward, told) => {
  let buttons: AlertButton[] = [];
  const showAlert = (options: AlertOptions) => void (buttons = options.buttons as AlertButton[]);
  const openDialog = vi.fn(async () => ({ paymentResult: PaymentResult.Success }));
  const stage = setStage(RewardHomePage, {
    params: { articleId: 7 },
    replies: { 'articleReward/createOrder': { orderId: 1, orderNo: 'N1' } },
    providers: [
      { provide: AlertUtils, useValue: { showAlert } },
      { provide: ModalUtils, useValue: { openDialog } },
    ],
  });
  await stage.tap('自定义');
  // The last button is 赞赏, and its handler receives the text under the input's name, reward.
  void buttons.at(-1)!.handler!({ reward });
  await vi.waitFor(() => expect(stage.told).toEqual([told]));
  const isPaid = told === '支付成功';
  // The order must carry the very string typed, '0.5' and not the number 0.5.
  expect(stage.sent('articleReward/createOrder')).toMatchObject(isPaid ? [{ articleId: 7, money: reward }] : []);
  expect(openDialog).toHaveBeenCalledTimes(isPaid ? 1 : 0);
});
