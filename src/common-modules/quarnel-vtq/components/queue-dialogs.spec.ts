/*
 * Checks the contract between the queue dialogs and their openers: the text of each button and the
 * value it closes the dialog with. `show` renders a dialog with a fake modal that records the
 * dismissals, clicks the buttons in document order, and returns the pairs. The countdown is tested
 * apart, on fake timers.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { readText } from '@core/testing/stage';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { CountdownComponent } from './countdown/countdown.component';
import { ModalConfirmComponent } from './modal-confirm/modal-confirm.component';
import { ModalExaminationBConfirmComponent } from './modal-examination-b-confirm/modal-examination-b-confirm.component';
import { ModalLineUpComponent } from './modal-line-up/modal-line-up.component';

/** Shows a dialog, and says what each of its buttons closes it with. */
function show(component: Type<unknown>, inputs: object) {
  const closedWith: unknown[] = [];
  const dialog = {
    classList: document.createElement('div').classList,
    // The fake only records and closes nothing, so one rendering is enough to click all the
    // buttons.
    dismiss: (value: unknown) => closedWith.push(value),
  };
  TestBed.configureTestingModule({ providers: [{ provide: IonModalToken, useValue: dialog }] });
  const fixture = TestBed.createComponent(component);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;
  const buttons = [...element.querySelectorAll<HTMLElement>('button, ion-button')].map((button) => {
    button.click();
    // The last recorded value belongs to this click only if the button dismisses. One that doesn't
    // would repeat its predecessor's value, or give `undefined` if it comes first.
    return [readText(button), closedWith.at(-1)];
  });
  return { text: readText(element).replaceAll(' ', ''), buttons };
}

/**
 * The numbers of `VtqVoucherChoice` are written out, so a renumbering of the enum fails here.
 */
const cancel = ['取消', 0];
const buy = ['去购买', 1];
const open = ['去开通', 2];
const take = ['确认取号', 3];

describe('the dialogs of the queues', () => {
  it.each([
    [{ isVipUser: true, freeVoucherNumber: 2, noFreeVoucherNumber: 0 }, '消耗每日会员券1张', [cancel, take]],
    [{ isVipUser: true, freeVoucherNumber: 0, noFreeVoucherNumber: 1 }, '消耗骨密度体验券1张', [cancel, take]],
    [{ isVipUser: true, freeVoucherNumber: 0 }, '等待明天使用', [buy, cancel, buy]],
    [{ freeVoucherNumber: 2, noFreeVoucherNumber: 3 }, '消耗骨密度体验券1张', [cancel, take]],
    [{ freeVoucherNumber: 2 }, '开通VIP会员，每日免费使用', [buy, open, cancel, open]],
  ])('says which voucher queue B takes, or where to get one: %o', (user, text, buttons) => {
    // The rows pin the order of choice: a member's voucher of the day comes before a bought one,
    // and `freeVoucherNumber: 2` counts for nothing without membership.
    const dialog = show(ModalExaminationBConfirmComponent, user);
    expect(dialog.text).toContain(text);
    // No row passes a `userName`, and the dialog then shows `xxxx` in its place.
    expect(dialog.text).toContain('当前账户：xxxx');
    expect(dialog.buttons).toEqual(buttons);
  });

  it.each([
    [
      ModalLineUpComponent,
      { isQuarnelVip: true },
      [
        ['取消', { state: 0 }],
        ['确认开始', { state: 1 }],
      ],
    ],
    [ModalLineUpComponent, {}, [['我知道了', { state: 2 }]]],
    [
      ModalConfirmComponent,
      { quitQueue: true },
      [
        ['取消', 2],
        ['放弃', 1],
      ],
    ],
    [
      ModalConfirmComponent,
      { isEnd: true },
      [
        ['返回首页', 2],
        ['查看报告', 1],
      ],
    ],
    [
      ModalConfirmComponent,
      {},
      [
        ['不需要', 1],
        ['去填写', 2],
      ],
    ],
  ])('close with what their openers expect: %o %o', (component, inputs, buttons) => {
    expect(show(component, inputs).buttons).toEqual(buttons);
  });

  it('count down to the end of an examination, and no further', () => {
    vi.useFakeTimers({ now: 0 });
    const fixture = TestBed.createComponent(CountdownComponent);
    const readAt = (left: number) => {
      // The second that is about to pass is added in advance, so exactly `left` milliseconds
      // remain when the text is read. With `left` 500, the end is set 1500 ms ahead and the clock
      // moves on by 1000.
      fixture.componentInstance.endDate = Date.now() + 1000 + left;
      vi.advanceTimersByTime(1000);
      return readText(fixture.nativeElement as HTMLElement);
    };
    fixture.componentInstance.endDate = 0;
    fixture.detectChanges();
    // The order counts, since all readings share one component. 90,500 ms round down to 01:30; 3 h
    // 5 min 7 s show as 05:07, without the hours. After -1 the countdown has expired for good: a
    // new end 5 seconds ahead doesn't revive it.
    expect([90_500, 500, ((3 * 60 + 5) * 60 + 7) * 1000, -1, 5000].map(readAt)).toEqual([
      '01:30',
      '00:00',
      '05:07',
      '已超时',
      '已超时',
    ]);
    vi.useRealTimers();
  });
});
