import { phoneBridge } from '../phone-bridge';
import { installPhoneStandIn } from './phone-stand-in';
import type { PhoneStandInSettings } from './steering';

describe('the phone stand-in', () => {
  function start(settings: Partial<PhoneStandInSettings> = {}) {
    window.phoneStandInSettings = settings;
    installPhoneStandIn();
    return { phone: phoneBridge(), hand: window.phoneStandIn! };
  }
  afterEach(() => {
    delete window.phoneStandInSettings;
    // Undoes only what `stubGlobal` replaced, so the settings above are deleted by hand.
    vi.unstubAllGlobals();
  });

  it('reports a payment to the server while the app is paused', async () => {
    const happened: string[] = [];
    const note = (event: Event) => happened.push(event.type);
    for (const event of ['pause', 'resume']) document.addEventListener(event, note);
    vi.stubGlobal('fetch', async (url: string, { body }: RequestInit) => {
      // Alipay's order is a query string: `%2Falipay` must arrive here as `/alipay`, and 12.5 as
      // the amount.
      happened.push(`${url} ${JSON.parse(String(body)).amount}`);
      // Any other `httpCode` makes `tellPlatform` throw, and the payment would reject.
      return { json: async () => ({ httpCode: 200 }) };
    });
    const { phone } = start({ wechatPayment: 'accept', alipayPayment: 'accept' });
    await phone.wechat.sendPaymentRequest({ amount: '9.3', notifyUrl: '/wechat' });
    await phone.alipay.payment('amount=12.5&notifyUrl=%2Falipay');
    for (const event of ['pause', 'resume']) document.removeEventListener(event, note);
    expect(happened).toEqual(['pause', '/wechat 9.3', 'resume', 'pause', '/alipay 12.5', 'resume']);
  });

  it('keeps the notification that started the app for the first listener', async () => {
    const { phone, hand } = start({ startedBy: { extras: { jpushType: '8' } } });
    const opened = vi.fn();
    phone.push.onNotificationOpened(({ extras }) => opened(extras['jpushType']));
    hand.openNotification({ extras: { jpushType: '9' } });
    // The waiting '8' is handed over in a timeout, whereas '9' reaches the new listener at once
    // and so comes first.
    await vi.waitFor(() => expect(opened.mock.calls).toEqual([['9'], ['8']]));
  });

  it('gives the answers of the push service one after another', async () => {
    const { phone } = start({ registrationIds: ['', 'id'] });
    const read = () => phone.push.getRegistrationId();
    // Readings 0, 1 and 2 take the entries 0, 1 and 1: the index stops at the last one.
    expect([await read(), await read(), await read()]).toEqual(['', 'id', 'id']);
  });

  it.each([
    ['1.0', '1.0.0', 202],
    ['2.0', '1.9', 202],
  ])('offers no update from %s to %s', async (versionNumber, published, code) => {
    vi.stubGlobal('fetch', async () => new Response(`<update><version>${published}</version></update>`));
    const { phone } = start({ versionNumber });
    expect(await phone.appUpdate.checkAppUpdate('/version.xml')).toEqual({ code });
  });
});
