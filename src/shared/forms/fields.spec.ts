/*
 * Tests the search field, the SMS code button, the form checks and the quantity field by calling
 * their methods, without rendered templates. What injects nothing is made with plain new, while
 * the checks and the quantity field need TestBed, which gives them a fake ToastUtils. Inputs are
 * set as properties, and results are read from subscribed outputs, public fields and recorded
 * toasts. Time moves only when a test moves it, since the clock is faked around each test.
 */
import { TestBed } from '@angular/core/testing';
import { ToastUtils } from '@core/overlays/toast-utils';
import { FormChecks } from './form-checks';
import { QuantityFieldComponent } from './quantity-field.component';
import { SearchFieldComponent } from './search-field.component';
import { SmsCodeRowComponent } from './sms-code-row.component';

// The fake clock covers Date as well as timers, which the countdown needs because it works out its
// seconds from Date.now().
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('search field', () => {
  // Without a view there is no bar, so search() emits its text and skips the scrolling.
  const fieldWith = (wait: number) => {
    const field = new SearchFieldComponent();
    const searches: string[] = [];
    field.wait = wait;
    field.searched.subscribe((text) => searches.push(text));
    return { field, searches };
  };
  // The target needs a blur(), which the field calls before it searches; key adds what marks an
  // event as part of composing.
  const enter = (key: object = {}) => ({ ...key, target: { blur: vi.fn() } }) as unknown as Event;

  it('waits for the last key and searches a text once', () => {
    const { field, searches } = fieldWith(600);
    field.type('糖');
    vi.advanceTimersByTime(599);
    // Typed 1 ms before the first wait ends, this restarts the 600 ms, so the first text alone is
    // never searched for.
    field.type('糖尿');
    vi.advanceTimersByTime(600);
    field.type('糖尿病');
    // Back at the text last searched for, so the timer runs out without a search.
    field.type('糖尿');
    vi.advanceTimersByTime(600);
    expect(searches).toEqual(['糖尿']);
    // The search key does not compare with the last search, hence the second 糖尿.
    field.enter(enter());
    field.search('');
    // The empty text has just been searched for, so this wait ends in nothing, as it does after
    // the field's own clear().
    field.type('');
    vi.advanceTimersByTime(600);
    expect(searches).toEqual(['糖尿', '糖尿', '']);
  });

  it('searches for the same text again once the page has cleared the field', () => {
    const { field, searches } = fieldWith(0);
    field.type('周');
    vi.runAllTimers();
    // Setting another text from outside also resets the last searched one; otherwise the second 周
    // would count as already found.
    field.text = '';
    field.type('周');
    vi.runAllTimers();
    expect(searches).toEqual(['周', '周']);
  });

  it('leaves a text alone while an input method composes it', () => {
    const { field, searches } = fieldWith(600);
    field.compose(true);
    field.type('tang');
    // If this key got through, it would search for the unfinished "tang".
    field.enter(enter({ isComposing: true }));
    vi.advanceTimersByTime(5000);
    field.type('糖');
    // The end of composing starts the wait, as 糖 was typed while no timer could be set.
    field.compose(false);
    field.enter(enter({ keyCode: 229 }));
    vi.advanceTimersByTime(600);
    expect(searches).toEqual(['糖']);
  });

  it('without a time to wait searches on the search key and on clearing alone', () => {
    // NaN means that no timer is set at all; a timer given NaN would fire at once.
    const { field, searches } = fieldWith(NaN);
    field.type('王');
    vi.advanceTimersByTime(5000);
    expect(searches).toEqual([]);
    field.enter(enter());
    expect(searches).toEqual(['王']);
  });
});

describe('SMS code button', () => {
  const buttonWith = (send: SmsCodeRowComponent['send'], options: Partial<SmsCodeRowComponent> = {}) =>
    Object.assign(new SmsCodeRowComponent(), { send, ...options });

  // By default the 0 stays for a second, so 60 seconds take 61 to release the button; released at
  // zero, 59 take 59.
  it.each([
    [{}, 61],
    [{ release: 'at zero', seconds: 59 }, 59],
  ] as [Partial<SmsCodeRowComponent>, number][])('with %o counts down for %s s', async (options, seconds) => {
    const button = buttonWith(() => true, options);
    await button.tap();
    expect(button.secondsLeft).toBe(options.seconds ?? 60);
    // One millisecond short of the end, the last number still stands: 1 if the button is released
    // at zero, else 0.
    vi.advanceTimersByTime(seconds * 1000 - 1);
    expect(button.secondsLeft).toBe(options.release ? 1 : 0);
    vi.advanceTimersByTime(1);
    expect(button.secondsLeft).toBeUndefined();
  });

  it('asks for one code at a time and again at once after a refusal', async () => {
    const send = vi.fn(async () => false);
    const button = buttonWith(send, { countsFromTap: true });
    // The first tap sets busy before it awaits anything, so the second returns without sending.
    const taps = [button.tap(), button.tap()];
    // The countdown has not begun; the 60 comes from countsFromTap while the request is under way.
    expect(button.shownSeconds).toBe(60);
    await Promise.all(taps);
    expect([send.mock.calls.length, button.shownSeconds]).toEqual([1, undefined]);
    // An error reaches the caller of tap(), yet busy is reset on the way, so the next tap sends a
    // third time.
    send.mockRejectedValueOnce(new Error());
    await button.tap().catch(() => undefined);
    await button.tap();
    expect(send).toHaveBeenCalledTimes(3);
  });

  it('catches up after the phone slept, and ends with its page', async () => {
    const button = buttonWith(() => true);
    await button.tap();
    // Moves the clock without firing timers, like a phone asleep. The next tick finds 41 seconds
    // gone and shows 60 - 41 = 19.
    vi.setSystemTime(Date.now() + 40_000);
    vi.advanceTimersByTime(1000);
    expect(button.secondsLeft).toBe(19);
    button.ngOnDestroy();
    expect(vi.getTimerCount()).toBe(0);

    const left = buttonWith(async () => true);
    const reply = left.tap();
    // The page goes while the request is still open; the late yes must not start an interval that
    // nobody would clear.
    left.ngOnDestroy();
    await reply;
    expect(vi.getTimerCount()).toBe(0);
  });
});

it('a form’s checks stop at the first that fails', () => {
  const showToast = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: ToastUtils, useValue: { showToast } }] });
  const formChecks = TestBed.inject(FormChecks);
  // Stands after the failing check, so it must not be called: later tests may rely on earlier ones
  // having passed.
  const never = vi.fn();
  expect(
    formChecks.pass([
      [true, 'a'],
      ['', 'b'],
      [never, 'c'],
    ]),
  ).toBe(false);
  // The function's result counts, not the function itself; with no message the failure shows no
  // toast.
  expect(formChecks.pass([[() => 0]])).toBe(false);
  expect(formChecks.pass([[() => '张'], [1]])).toBe(true);
  expect([showToast.mock.calls, never.mock.calls]).toEqual([[['b']], []]);
});

describe('quantity field', () => {
  const showToast = vi.fn();
  const fieldWith = (quantity: number, max = Infinity) => {
    // The mock is shared by all cases, so its earlier calls are dropped here.
    showToast.mockReset();
    TestBed.configureTestingModule({ providers: [{ provide: ToastUtils, useValue: { showToast } }] });
    const field = TestBed.createComponent(QuantityFieldComponent).componentInstance;
    const asked: number[] = [];
    field.asked.subscribe((wanted) => asked.push(wanted));
    return { field: Object.assign(field, { quantity, max }), asked };
  };

  // Fractions are cut off, an empty or negative entry becomes 1 with a toast, 99 is held to the
  // maximum of 5, and the present 2 asks for nothing.
  it.each([
    ['3', 3, 0],
    ['3.8', 3, 0],
    ['', 1, 1],
    ['-4', 1, 1],
    ['99', 5, 0],
    ['2', undefined, 0],
  ])('typed "%s" over 2 of 5 asks for %s, and shows 2 until that is settled', (value, wanted, toasts) => {
    const { field, asked } = fieldWith(2, 5);
    // take() only reads and writes the value, so a plain object will do.
    const input = { value } as HTMLInputElement;
    field.take(input);
    expect([asked, input.value, showToast.mock.calls.length]).toEqual([wanted ? [wanted] : [], '2', toasts]);
  });

  it('goes no lower than one, and says so', () => {
    const { field, asked } = fieldWith(1);
    // 0 is raised to 1, which is the present quantity, so there is a toast but no request.
    field.ask(0);
    expect([asked, showToast.mock.calls]).toEqual([[], [['哎哟~ 不能再减少了哟~~']]]);
  });
});
