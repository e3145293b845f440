/*
 * These cases pin down what the join button says and where tapping it leads for each state of an
 * application and a membership. Every row merges its state into one sample community, calls
 * `joinGroup` before and after consent, and compares the label and the recorded destination. The
 * membership server and the dialog are stubs that write down where the call went, so no order or
 * application is really made.
 */
import { TestBed } from '@angular/core/testing';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { EMPTY } from 'rxjs';
import type { ExpertCircle } from '../../community';
import { MembershipServer } from '../../membership.server';
import { PatientViewButtonsComponent } from './patient-view-buttons.component';

describe('the button that leads into a community', () => {
  // A member whose year has run out: `isJoin` stays true, and the expired flag alone makes the
  // purchase a renewal.
  const expired = { isJoin: true, expiredFlag: true };

  // An empty `leadsTo` means that the tap must do nothing, as for an application with state 1,
  // which blocks joining even where review is no longer asked for.
  it.each<[string, Partial<Record<keyof ExpertCircle, unknown>>, label: string, leadsTo: string]>([
    ['with review', { joinCheckFlag: 1 }, '申请加入社区', 'application'],
    ['with review, waiting', { joinCheckFlag: 1, applyState: 1 }, '等待审核中', ''],
    ['with review, agreed', { joinCheckFlag: 1, applyState: 2 }, '医生已同意，去支付', 'order with application 7'],
    ['with review, agreed again', { joinCheckFlag: 1, applyState: 2, ...expired }, '医生已同意，去支付', 'renewal'],
    ['with review, passed', { joinCheckFlag: 1, applyState: 3 }, '', ''],
    ['with review, refused', { joinCheckFlag: 1, applyState: 4 }, '已拒绝', ''],
    ['without review', { applyState: 0 }, '加入社区', 'order with application 7'],
    [
      'in a reply that writes numbers as text',
      { joinCheckFlag: '0', applyState: '0' },
      '加入社区',
      'order with application 7',
    ],
    ['without review any more, waiting', { applyState: 1 }, '加入社区', ''],
    ['without review any more, agreed', { applyState: 2 }, '加入社区', 'order with application 7'],
    ['expired', expired, '续费', 'renewal'],
  ])('%s', async (_title, state, label, leadsTo) => {
    // Destinations are appended, not replaced, so a second order by mistake would show up as
    // doubled text.
    let led = '';
    const go = (to: string) => {
      led += to;
      return EMPTY;
    };
    const server = {
      createExpertCircleOrderMain: ({ applyId }: { applyId: number }) => go(`order with application ${applyId}`),
      // A renewal must not carry an `applyId`; if it did, the recorded text would differ and the
      // row would fail.
      createExpandOrderMain: (order: object) => go('applyId' in order ? 'renewal with application' : 'renewal'),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: MembershipServer, useValue: server },
        { provide: ModalUtils, useValue: { openDialog: async () => void go('application') } },
        { provide: AppNavController, useValue: {} },
        { provide: ToastUtils, useValue: { showToast: async () => undefined } },
      ],
    });
    // The empty template keeps the test to the class alone; nothing is rendered.
    TestBed.overrideComponent(PatientViewButtonsComponent, { set: { template: '', imports: [] } });
    const bar = TestBed.createComponent(PatientViewButtonsComponent).componentInstance;
    const circle = { expertCircleId: 501, name: '', faceUrl: '', userId: 1, userName: '', appyId: 7 };
    bar.groupInfo = { ...circle, ...(state as Partial<ExpertCircle>) };

    // Without consent, the first call may at most show a toast.
    await bar.joinGroup();
    expect(led, 'before the user agrees to the rules').toBe('');
    bar.isAgree = true;
    await bar.joinGroup();
    expect([bar.showBtnText, led]).toEqual([label, leadsTo]);
  });
});
