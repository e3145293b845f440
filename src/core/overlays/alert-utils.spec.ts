import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { AlertUtils } from './alert-utils';

it('shows one alert for two quick taps, another one beside it, and the same one again later', async () => {
  const alert = { present: async () => undefined, onDidDismiss: async () => ({ role: 'confirm' }) };
  const create = vi.fn().mockResolvedValue(alert);
  TestBed.configureTestingModule({ providers: [{ provide: AlertController, useValue: { create } }] });
  const alertUtils = TestBed.inject(AlertUtils);
  const ask = () => alertUtils.confirm({ message: '是否要删除?' });

  expect(await Promise.all([ask(), ask(), alertUtils.showAlert({ message: '敬请期待' })])).toEqual([
    true,
    false,
    undefined,
  ]);
  expect(create).toHaveBeenCalledTimes(2);
  expect(await ask()).toBe(true);
});
