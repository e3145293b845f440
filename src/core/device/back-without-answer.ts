import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { type Observable, delay, take } from 'rxjs';

/** Another app answers when the user comes back from it. If nothing has come this long after that, nothing will. */
const ANSWER_AFTER_RETURN = 3000;

/**
 * Emits when the user has come back from another app, and that has had its time to answer. One that is left through the
 * task switcher never does, and whoever asks it would wait for ever:
 *
 *     race(defer(() => phoneBridge().wechat.auth(scope, state)), this.backWithoutAnswer)
 */
export function backWithoutAnswer(): Observable<unknown> {
  return inject(Platform).resume.pipe(take(1), delay(ANSWER_AFTER_RETURN));
}
