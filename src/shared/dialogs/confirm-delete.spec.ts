/*
 * Takes a deletion through its three outcomes: the user declines, the server deletes, or the
 * server fails. Each case sets the user's answer and the server's reply, then checks the result,
 * the number of requests and the toasts.
 */
import { TestBed } from '@angular/core/testing';
import { pageWith } from '@core/navigation/testing/page-life';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { LoadingController } from '@ionic/angular/loading-controller';
import { of, throwError } from 'rxjs';
import { type ConfirmDelete, confirmDelete } from './confirm-delete';

describe('a deletion', () => {
  const confirm = vi.fn();
  const showToast = vi.fn();
  const remove = vi.fn();
  let ask: ConfirmDelete;

  beforeEach(() => {
    // The mocks are shared by all cases; without a reset, the request counts and toasts of one
    // would add up in the next.
    vi.resetAllMocks();
    const overlay = { present: async () => undefined, dismiss: async () => true };
    TestBed.configureTestingModule({
      providers: [
        { provide: AlertUtils, useValue: { confirm } },
        { provide: ToastUtils, useValue: { showToast } },
        { provide: LoadingController, useValue: { create: async () => overlay } },
      ],
    });
    // `confirmDelete` calls `inject`, so it has to run where Angular can inject, after the
    // providers are set.
    ask = pageWith(confirmDelete).componentInstance.has;
  });

  it.each([
    ['refused by the user', false, of({}), false, 0, []],
    ['confirmed', true, of({}), true, 1, []],
    ['refused by the server', true, throwError(() => new Error()), false, 1, ['删除失败']],
  ])('%s', async (_title, isConfirmed, reply, deleted, requests, toasts) => {
    confirm.mockResolvedValue(isConfirmed);
    remove.mockReturnValue(reply);
    expect(await ask(remove)).toBe(deleted);
    expect(remove).toHaveBeenCalledTimes(requests);
    expect(showToast.mock.calls.flat()).toEqual(toasts);
  });
});
