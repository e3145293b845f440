/*
 * Runs PaymentService against a stubbed dialog and stubbed order looks, while OpenPayments, the
 * login state and the service's own bookkeeping stay real. The tests script how the dialog closes,
 * then check the result, the toast or how often a dialog opened; one goes to OpenPayments
 * directly. The mocks and localStorage outlive a single test, so the setup clears what would leak.
 */
import { TestBed } from '@angular/core/testing';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { type Observable, of } from 'rxjs';
import { OpenPayments } from './open-payments';
import { OrderState, OrderType, PaymentResult } from './payment';
import { type OrderLook, PaymentServerApis } from './payment.server';
import { PaymentService } from './payment.service';

describe('PaymentService', () => {
  const openDialog = vi.fn();
  // The sum has to pass `moneyText`, or the service ends in `Failure` without opening the dialog.
  const order = { orderId: 7, orderNo: 'N7', orderType: OrderType.Shop, orderSum: 9.3 };
  const observeOrderState = vi.fn<() => Observable<OrderLook>>();
  const pay = () => TestBed.inject(PaymentService).openPaymentSelectPage(order);

  beforeEach(() => {
    openDialog.mockReset();
    // An order still open from an earlier test would make `earlierResult` call
    // `requestOrderState`, which the stub below lacks.
    localStorage.clear();
    vi.spyOn(console, 'error').mockReturnValue();
    TestBed.configureTestingModule({
      providers: [
        { provide: ModalUtils, useValue: { openDialog } },
        { provide: PaymentServerApis, useValue: { observeOrderState } },
      ],
    });
  });

  it.each([
    ['paid', async () => ({ paymentResult: PaymentResult.Success }), PaymentResult.Success],
    ['cancelled', async () => ({ paymentResult: PaymentResult.Failure }), PaymentResult.Failure],
    ['never opened', () => Promise.reject(new Error('offline')), PaymentResult.Failure],
  ])('tells how a payment ends that is %s', async (_, close, result) => {
    openDialog.mockImplementation(close);
    expect(await pay()).toBe(result);
  });

  it.each([
    ['paid, as is known a moment later', true, [OrderState.NotPaid, OrderState.Paid], PaymentResult.Success],
    ['refused by WeChat', false, Array(4).fill(OrderState.NotPaid), PaymentResult.Failure],
    ['not known', true, Array(3).fill(undefined), PaymentResult.Unclear],
  ])('looks at the order when the dialog has gone with its page: %s', async (_, isOpen, states, result) => {
    // Neither `false` nor a begun payment carries a `paymentResult`, so the service has to look at
    // the order itself.
    openDialog.mockImplementation(async () => isOpen && TestBed.inject(OpenPayments).begin(order));
    // At most three looks count and the last one decides: NotPaid, then Paid gives `Success`.
    // Without a paid state, an open payment makes it `Unclear`, none makes it `Failure`.
    observeOrderState.mockReturnValue(of(...states.map((orderState) => ({ orderState }))));
    expect(await pay()).toBe(result);
  });

  it('remembers an open payment for its user alone, over a restart, until a list shows the order as paid', async () => {
    const logIn = (userId: number) =>
      TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId });
    // Begun as `Shop` but asked for as `HealthHouse`: the `true` expected below needs a match that
    // does not hang on the order type.
    const isOpen = () => !!TestBed.inject(OpenPayments).of({ ...order, orderType: OrderType.HealthHouse });
    const seen = [];
    logIn(1);
    TestBed.inject(OpenPayments).begin(order);
    logIn(2);
    seen.push(isOpen());
    // Drops the injector with its services, so what user 1 finds afterwards must have been kept
    // outside them.
    TestBed.resetTestingModule();
    logIn(1);
    seen.push(isOpen());
    TestBed.inject(OpenPayments).compare([{ orderId: '7', state: OrderState.Paid }]);
    expect([...seen, isOpen()]).toEqual([false, true, false]);
  });

  it('calls no payment failed whose user has left before it ended', async () => {
    const showToast = vi.spyOn(TestBed.inject(ToastUtils), 'showToast').mockResolvedValue();
    observeOrderState.mockReturnValue(of({}));
    const login = TestBed.inject(LoginStateProvider);
    // Both rounds end in `Failure`; the logout in the second raises `visit` while the dialog is
    // open, which holds back its toast.
    for (const leave of [() => undefined, () => login.updateLogoutState()]) {
      login.updateLoginState();
      openDialog.mockImplementation(async () => leave());
      await TestBed.inject(PaymentService).payAndTell(order);
    }
    expect(showToast.mock.calls).toEqual([['支付失败']]);
  });

  it('tells a second tap how the payment ends that the first one opened', async () => {
    let close = (_: object) => {};
    openDialog.mockReturnValue(new Promise((resolve) => (close = resolve)));
    // Both calls run before either can finish, so the second finds the first one's promise in the
    // map.
    const taps = [pay(), pay()];
    close({ paymentResult: PaymentResult.Success });
    expect(await Promise.all(taps)).toEqual([PaymentResult.Success, PaymentResult.Success]);
    expect(openDialog).toHaveBeenCalledOnce();
    // The entry goes once the payment has ended, so a later tap opens a new dialog, though only
    // after an asynchronous check for an earlier payment.
    void pay();
    await vi.waitFor(() => expect(openDialog).toHaveBeenCalledTimes(2));
  });
});
