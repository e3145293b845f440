/*
 * Checks that the dialog still saves an extension when the request for the present end date fails.
 * The modal is a bare element with an empty `dismiss`, enough for the dialog to close.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { throwError } from 'rxjs';
import { ModalTimeComponent } from './modal-time.component';

it('extends a membership also where its present end does not come', async () => {
  const stage = setStage(ModalTimeComponent, {
    replies: {
      'circle/expandTimeSelect': { list: [{ key: 3, value: '3个月' }] },
      'circle/getMemberExpandTime': throwError(() => new RequestFailure()),
    },
    providers: [
      {
        provide: IonModalToken,
        useValue: Object.assign(document.createElement('ion-modal'), { dismiss: () => undefined }),
      },
    ],
  });
  await stage.enter();
  // The button bears the option's `value`; its `key`, 3, is what must be sent.
  await stage.tap('3个月');
  await stage.tap('确认延长');
  expect(stage.sent('circle/saveExpandTimeSelect')).toMatchObject([{ selectKey: 3 }]);
});
