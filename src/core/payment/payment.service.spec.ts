import { TestBed } from '@angular/core/testing';
import { ModalUtils } from '@core/overlays/modal-utils';
import { OrderType, PaymentResult } from './payment';
import { PaymentService } from './payment.service';

describe('PaymentService', () => {
  const openDialog = vi.fn();
  const order = { orderId: 7, orderNo: 'N7', orderType: OrderType.Shop, orderSum: 9.3 };
  const pay = () => TestBed.inject(PaymentService).openPaymentSelectPage(order);

  beforeEach(() => {
    openDialog.mockReset();
    vi.spyOn(console, 'error').mockReturnValue();
    TestBed.configureTestingModule({ providers: [{ provide: ModalUtils, useValue: { openDialog } }] });
  });

  it.each([
    ['paid', async () => ({ paymentResult: PaymentResult.Success }), PaymentResult.Success],
    ['cancelled', async () => ({ paymentResult: PaymentResult.Failure }), PaymentResult.Failure],
    ['left by the back key', async () => undefined, PaymentResult.Failure],
    ['never opened', () => Promise.reject(new Error('offline')), PaymentResult.Failure],
  ])('tells how a payment ends that is %s', async (_, close, result) => {
    openDialog.mockImplementation(close);
    expect(await pay()).toBe(result);
  });

  it('tells a second tap how the payment ends that the first one opened', async () => {
    let close = (_: object) => {};
    openDialog.mockReturnValue(new Promise((resolve) => (close = resolve)));
    const taps = [pay(), pay()];
    close({ paymentResult: PaymentResult.Success });
    expect(await Promise.all(taps)).toEqual([PaymentResult.Success, PaymentResult.Success]);
    expect(openDialog).toHaveBeenCalledOnce();
    void pay();
    expect(openDialog).toHaveBeenCalledTimes(2);
  });
});
