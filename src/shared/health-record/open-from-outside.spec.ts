/*
 * Checks the two openers that other features use, one for a patient's record and one for an
 * interpretation of lab sheets. Navigation, alerts, toasts, requests and the loading overlay are
 * mocked, so a case is judged by what was pushed or shown. Both openers call inject when they are
 * made, so pageWith makes them and the test calls the returned function as `has`.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { pageWith } from '@core/navigation/testing/page-life';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { LoadingController } from '@ionic/angular/loading-controller';
import { of } from 'rxjs';
import { openInterpretation } from './open-interpretation';
import { openPatientRecord } from './open-patient-record';

describe('opening from other features', () => {
  const push = vi.fn();
  const showAlert = vi.fn();
  const showToast = vi.fn();
  const request = vi.fn();

  beforeEach(() => {
    // The mocks are shared by all cases; without the reset, calls of an earlier case would show up
    // in the next one's counts.
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: AppNavController, useValue: { push } },
        { provide: AlertUtils, useValue: { showAlert } },
        { provide: ToastUtils, useValue: { showToast } },
        { provide: HttpClientZelkorin, useValue: { request } },
        {
          provide: LoadingController,
          useValue: { create: async () => ({ present: vi.fn(), remove: vi.fn(), dismiss: vi.fn() }) },
        },
      ],
    });
  });

  // Only a result of -1 closes the record. Without data, Number(undefined) is NaN, which differs
  // from -1, so it opens.
  it.each([
    [{ result: -1 }, false],
    [{ result: 1 }, true],
    [undefined, true],
  ])('a record whose access check answers %o opens, to read only: %s', async (data, opens) => {
    request.mockReturnValue(of({ httpCode: 200, data }));
    await pageWith(openPatientRecord).componentInstance.has(1004);
    // No permissions are handed on, and a missing permission reads and does not write.
    const healthRecordPageState = { healthRecordUserId: 1004, viewerRoleType: 'doctor' };
    expect(push.mock.calls).toEqual(opens ? [['health-record/health-record-overview', { healthRecordPageState }]] : []);
    expect(showAlert).toHaveBeenCalledTimes(opens ? 0 : 1);
  });

  it.each([[undefined], [null], [{}], [{ adviseArray: [] }]])('an interpretation of %o', async (pageInfo) => {
    const open = pageWith(openInterpretation).componentInstance.has;
    // `{}` has no keys and counts as nothing, while an empty adviseArray is still a key and opens
    // the page.
    const isThere = !!pageInfo && 'adviseArray' in pageInfo;
    expect(await open(() => of(pageInfo), { empty: '未获取到记录详情~', failure: '' })).toBe(isThere);
    expect(push.mock.calls).toEqual(isThere ? [['report-analyser/result-explanation', { pageInfo }]] : []);
    expect(showToast.mock.calls).toEqual(isThere ? [] : [['未获取到记录详情~']]);
  });
});
