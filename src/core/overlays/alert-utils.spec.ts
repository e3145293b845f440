/*
 * Opens alerts through the real AlertUtils, with a mocked AlertController and a bare div as the
 * page on the screen, and checks how many appear, what closes them and which taps count. The one
 * `create` mock serves all the tests, so each resets it before opening anything. Alerts from
 * `createAlert` log what happens to them in `seen`, which is shared too and must be empty when a
 * test begins to count.
 */
import { TestBed } from '@angular/core/testing';
import { Session } from '@core/login/session';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { AlertController } from '@ionic/angular/alert-controller';
import { AlertUtils } from './alert-utils';

describe('AlertUtils', () => {
  let element: HTMLElement;
  const create = vi.fn();
  let alertUtils: AlertUtils;

  beforeEach(() => {
    element = document.createElement('div');
    TestBed.configureTestingModule({
      providers: [
        { provide: AlertController, useValue: { create } },
        { provide: PageOnScreen, useValue: { element } },
      ],
    });
    alertUtils = TestBed.inject(AlertUtils);
  });

  it('shows one alert for two quick taps, another one beside it, and the same one again later', async () => {
    const alert = { present: async () => undefined, onDidDismiss: async () => ({ role: 'confirm' }) };
    create.mockReset().mockResolvedValue(alert);
    const ask = () => alertUtils.confirm({ message: '是否要删除?' });

    // Both questions have the same message, which is the kind that `openOnce` holds while an alert
    // is on its way: the second gets nothing, and `confirm` turns that into false. The other
    // message is a kind of its own.
    expect(await Promise.all([ask(), ask(), alertUtils.showAlert({ message: '敬请期待' })])).toEqual([
      true,
      false,
      undefined,
    ]);
    expect(create).toHaveBeenCalledTimes(2);
    expect(await ask()).toBe(true);
  });

  const message = '';
  // The handler is what makes `showAlert` tie the alert to the page.
  const buttons = [{ text: '放弃', handler: () => undefined }];
  const turn = () => new Promise((resolve) => setTimeout(resolve));
  const seen: string[] = [];

  /** As the framework makes one, which is shown until it is told to go. */
  function createAlert() {
    let tellEnd = (_detail: object) => {};
    const gone = new Promise((resolve) => (tellEnd = resolve));
    return {
      present: async () => seen.push('shown'),
      dismiss: async (_data: unknown, role: string) => {
        seen.push('closed');
        tellEnd({ role });
      },
      remove: () => seen.push('removed'),
      onDidDismiss: () => gone,
    };
  }

  it.each([
    { title: 'a question', open: () => alertUtils.confirm({ message }), closes: true },
    { title: 'buttons that act for the page', open: () => alertUtils.showAlert({ message, buttons }), closes: true },
    { title: 'a word to the user', open: () => alertUtils.showAlert({ message }), closes: false },
    { title: 'a question of the app', open: () => alertUtils.confirm({ message, isOfApp: true }), closes: false },
  ])(
    'when the page is left, $title goes with it: $closes; for another user it always goes',
    async ({ open, closes }) => {
      const leave = () => element.dispatchEvent(new CustomEvent('ionViewWillLeave'));
      seen.length = 0;
      create.mockReset().mockImplementation(async () => createAlert());
      void open();
      await turn();
      leave();
      await turn();
      void open();
      // The second alert is still being made when the page is left: one that goes with the page is
      // then removed without being shown.
      leave();
      await turn();
      expect(seen.splice(0)).toEqual(closes ? ['shown', 'closed', 'removed'] : ['shown', 'shown']);

      // Alerts that stayed are both still open here, hence two closings; `splice` has emptied the
      // log before.
      TestBed.inject(Session).changeOwner();
      expect(seen.splice(0)).toEqual(closes ? [] : ['closed', 'closed']);
    },
  );

  it.each([
    { title: 'where the first one was', at: 10, beside: false, isAnswer: false },
    { title: 'elsewhere', at: 90, beside: false, isAnswer: true },
    { title: 'beside it', at: 90, beside: true, isAnswer: false },
  ])('takes a quick second tap $title for an answer: $isAnswer', async ({ at, beside, isAnswer }) => {
    // A real element, because the click's path must contain the alert. The logging `remove` now
    // hides the element's own, so `replaceWith` without arguments takes it out of the document at
    // the end.
    const alert = Object.assign(document.createElement('ion-alert'), createAlert());
    const part = document.createElement(beside ? 'ion-backdrop' : 'button');
    alert.append(part);
    document.body.append(alert);
    create.mockReset().mockResolvedValue(alert);
    const answered = vi.fn();
    // The framework's own backdrop lets nobody behind it hear of a tap.
    part.addEventListener('click', answered, { capture: true });
    const tap = (touched: HTMLElement, clientX: number) =>
      touched.dispatchEvent(new MouseEvent('click', { clientX, bubbles: true, composed: true }));

    tap(document.body, 10);
    void alertUtils.confirm({ message });
    await turn();
    tap(part, at);
    expect(answered).toHaveBeenCalledTimes(isAnswer ? 1 : 0);
    // Outlasts the 300 ms in which a tap on the backdrop is held back, so the same tap now gets
    // through: the calls go from 0 to 1, or from 1 to 2.
    await new Promise((resolve) => setTimeout(resolve, 510));
    tap(part, at);
    expect(answered).toHaveBeenCalledTimes(isAnswer ? 2 : 1);
    alert.replaceWith();
    seen.length = 0;
  });

  it('gives no answer to whoever asked a user who has left', async () => {
    create.mockReset().mockImplementation(async () => createAlert());
    const answered = vi.fn();
    void alertUtils.confirm({ message }).then(answered);
    await turn();
    TestBed.inject(Session).changeOwner();
    await turn();
    // The alert does close, with the role `cancel`, yet `confirm` must stay pending rather than
    // give false to whoever asked.
    expect([seen.splice(0), answered.mock.calls]).toEqual([['shown', 'closed'], []]);
  });
});
