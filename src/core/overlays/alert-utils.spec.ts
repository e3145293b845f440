import { TestBed } from '@angular/core/testing';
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

    expect(await Promise.all([ask(), ask(), alertUtils.showAlert({ message: '敬请期待' })])).toEqual([
      true,
      false,
      undefined,
    ]);
    expect(create).toHaveBeenCalledTimes(2);
    expect(await ask()).toBe(true);
  });

  const message = '';
  const buttons = [{ text: '放弃', handler: () => undefined }];
  it.each([
    { title: 'a question', open: () => alertUtils.confirm({ message }), closes: true },
    { title: 'buttons that act for the page', open: () => alertUtils.showAlert({ message, buttons }), closes: true },
    { title: 'a word to the user', open: () => alertUtils.showAlert({ message }), closes: false },
    { title: 'a question of the app', open: () => alertUtils.confirm({ message, isOfApp: true }), closes: false },
  ])('when the page is left, $title goes with it: $closes', async ({ open, closes }) => {
    const leave = () => element.dispatchEvent(new CustomEvent('ionViewWillLeave'));
    const seen: string[] = [];
    const alert = {
      present: async () => seen.push('shown'),
      dismiss: async () => seen.push('closed'),
      remove: () => seen.push('removed'),
      onDidDismiss: async () => ({}),
    };
    create.mockReset().mockResolvedValue(alert);
    await open();
    leave();
    const late = open();
    leave();
    await late;
    expect(seen).toEqual(closes ? ['shown', 'closed', 'removed'] : ['shown', 'shown']);
  });
});
