import { readDate } from '@shared/dates/date-text';

/** An order that is not paid so long after it was made is cancelled by the server. */
const TIME_TO_PAY = 15 * 60_000;

/**
 * Says how long an order can still be paid, once a second, by the phone's own clock. When the time is up it says so once:
 * what has become of the order is for the server to tell, which may take a while longer.
 */
export class PaymentDeadline {
  /** "14分59秒"; empty when the time is up. */
  timeLeft = '';

  private deadline = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly onPassed: () => void) {}

  /** A time that cannot be read is up. */
  watch(createTime: string): void {
    const deadline = (readDate(createTime)?.getTime() ?? 0) + TIME_TO_PAY;
    const isKnown = deadline === this.deadline;
    this.deadline = deadline;
    this.stop();
    this.tick(isKnown);
  }

  stop(): void {
    clearTimeout(this.timer);
  }

  private tick(isKnown = false): void {
    const left = this.deadline - Date.now();
    if (left > 0) {
      this.timeLeft = `${Math.floor(left / 60_000)}分${Math.floor((left % 60_000) / 1000)}秒`;
      this.timer = setTimeout(() => this.tick(), 1000);
      return;
    }
    this.timeLeft = '';
    // The order has been asked for since: asking once more would begin all over again.
    if (!isKnown) this.onPassed();
  }
}
