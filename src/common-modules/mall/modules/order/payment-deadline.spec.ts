/*
 * Checks the countdown under a faked clock: the text for the time left, the single report when it
 * runs out, unreadable times and stopping.
 */
import { dateText } from '@shared/dates/date-text';
import { PaymentDeadline } from './payment-deadline';

describe('the time to pay an order', () => {
  // Both the timers and `Date.now()` follow the fake clock, which makes the remaining seconds
  // exact.
  beforeEach(() => vi.useFakeTimers({ now: new Date(2027, 0, 8, 12, 0, 0) }));
  afterEach(() => vi.useRealTimers());

  const ago = (seconds: number) => dateText(Date.now() - seconds * 1000, 'yyyy-MM-dd HH:mm:ss');
  const watch = (createTime: string) => {
    const onPassed = vi.fn();
    const deadline = new PaymentDeadline(onPassed);
    deadline.watch(createTime);
    return { deadline, onPassed };
  };

  // Ten seconds of 900 leave 890, which is 14分50秒. A negative age is an order made ahead of the
  // phone's clock: 900 + 63 seconds give 16分3秒.
  it.each([
    [10, '14分50秒'],
    [14 * 60, '1分0秒'],
    [14 * 60 + 59, '0分1秒'],
    [-63, '16分3秒'],
  ])('%i seconds after the order there are %s left', (seconds, text) => {
    const { deadline, onPassed } = watch(ago(seconds));
    expect(deadline.timeLeft).toBe(text);
    expect(onPassed).not.toHaveBeenCalled();
  });

  it('counts down, and asks once what has become of the order, however late the server cancels it', () => {
    // Leaves three seconds, so the third tick is the one that reports.
    const createTime = ago(14 * 60 + 57);
    const { deadline, onPassed } = watch(createTime);
    vi.advanceTimersByTime(2000);
    expect([deadline.timeLeft, onPassed.mock.calls.length]).toEqual(['0分1秒', 0]);
    vi.advanceTimersByTime(1000);
    expect([deadline.timeLeft, onPassed.mock.calls.length]).toEqual(['', 1]);
    // Stands for the reload that still finds the order unpaid: the same time again must not report
    // again.
    deadline.watch(createTime);
    vi.advanceTimersByTime(60_000);
    expect(onPassed).toHaveBeenCalledOnce();
  });

  // An unreadable time counts as the year 1970, so it has passed just like the one from an hour
  // before.
  it.each(['2027-01-08 11:00:00', 'gestern'])('%s is past', (createTime) => {
    const { deadline, onPassed } = watch(createTime);
    expect([deadline.timeLeft, onPassed.mock.calls.length]).toEqual(['', 1]);
  });

  it('says nothing once the page has gone', () => {
    // One second is left, so without the stop the report would come well within the five seconds.
    const { deadline, onPassed } = watch(ago(14 * 60 + 59));
    deadline.stop();
    vi.advanceTimersByTime(5000);
    expect(onPassed).not.toHaveBeenCalled();
  });
});
