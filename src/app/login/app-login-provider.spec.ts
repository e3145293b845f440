/*
 * Runs the login provider against a fake modal controller whose dialogs close in two steps, each
 * fired by hand. That makes the moment between the two steps long enough to ask for another login
 * in it.
 */
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@core/overlays/modal-controller';
import { Subject, firstValueFrom } from 'rxjs';
import { AppLoginProvider } from './app-login-provider';
// Loaded beforehand, since the test waits for no download.
import './pages/app-login-root/app-login-root.page';

describe('AppLoginProvider', () => {
  it('keeps one dialog open, and opens the next as soon as it closes', async () => {
    const dialogs: { closing: Subject<void>; gone: Subject<void> }[] = [];
    const create = async () => {
      const [closing, gone] = [new Subject<void>(), new Subject<void>()];
      dialogs.push({ closing, gone });
      // There is no dismiss here, so the login state must not become LoggedIn during the test.
      return {
        present: async () => undefined,
        onWillDismiss: () => firstValueFrom(closing),
        onDidDismiss: () => firstValueFrom(gone),
      };
    };
    TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: { create } }] });
    const provider = TestBed.inject(AppLoginProvider);

    const ended: string[] = [];
    for (const caller of ['first', 'second']) void provider.showLoginModal().then(() => ended.push(caller));
    await vi.waitFor(() => expect(dialogs).toHaveLength(1));
    dialogs[0].closing.next();
    await vi.waitFor(() => expect(provider.isLoginModalShown).toBe(false));
    // The dialog has begun to close but has not gone, so both callers still wait.
    expect(ended).toEqual([]);

    void provider.showLoginModal();
    await vi.waitFor(() => expect(dialogs).toHaveLength(2));
    // The late end of the first dialog must release its own callers without clearing the promise
    // of the second.
    dialogs[0].gone.next();
    await vi.waitFor(() => expect(ended).toEqual(['first', 'second']));
    expect(provider.isLoginModalShown).toBe(true);
  });
});
