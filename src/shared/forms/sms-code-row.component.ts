import { Component, EventEmitter, Input, type OnDestroy, Output, booleanAttribute } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';

/**
 * The row of a form for an SMS code, with the button that has it sent. Asks for one code at a time and counts down once the
 * server has taken the request; a refused one can be repeated at once.
 *
 *     <sms-code-row [(code)]="form.code" [send]="sendCode" />
 *
 *     readonly sendCode = async () => {
 *       const send = () => this.server.sendVerificationCode(this.form.phone);
 *       return !!(await this.underLoading(send, { success: '验证码已发送', overlay: false, onlyReads: true }));
 *     };
 */
@Component({
  selector: 'sms-code-row',
  imports: [FormsModule, IonButton, IonInput, IonItem],
  template: `
    <ion-item>
      <ion-input
        inputmode="numeric"
        autocomplete="one-time-code"
        enterkeyhint="done"
        [label]="label"
        [placeholder]="placeholder"
        [attr.aria-label]="label || placeholder"
        [maxlength]="maxlength"
        [ngModel]="code"
        (ngModelChange)="codeChange.emit($event)"
      />
      <div slot="end">
        <ion-button
          fill="clear"
          size="small"
          [class.inactive]="inactive || busy || secondsLeft !== undefined"
          (click)="tap()"
        >
          {{ shownSeconds === undefined ? text : waitingText(shownSeconds) }}
        </ion-button>
      </div>
    </ion-item>
  `,
  styles: `
    /* Leaves room for the code beside it, also with large text. */
    div {
      max-width: max(38%, 100% - 8.25rem);
    }
    ion-button {
      --padding-start: 4px;
      --padding-end: 4px;
      margin: 0;
      font-size: 0.9375rem;
      font-variant-numeric: tabular-nums;
    }
    .inactive {
      --color: var(--text-muted);
    }
  `,
})
export class SmsCodeRowComponent implements OnDestroy {
  @Input({ required: true }) code!: string;
  @Output() readonly codeChange = new EventEmitter<string>();
  /** Stands before the code. Without it, the placeholder says what the field is for. */
  @Input() label?: string;
  @Input() placeholder = '请输入验证码';
  @Input() maxlength: number | null = null;
  /** Sends the request, and tells whether the server took it. Checks the phone number first where there is one. */
  @Input({ required: true }) send!: () => boolean | Promise<boolean>;
  /** Grey although it may be tapped, as long as there is no phone number, say. */
  @Input() inactive = false;
  @Input() seconds = 60;
  /** When the next code may be asked for: as the count reaches 0, or a second later. */
  @Input() release: 'at zero' | 'after zero' = 'after zero';
  /** Shows the first number as soon as it is tapped, and goes back when the server refuses. */
  @Input({ transform: booleanAttribute }) countsFromTap = false;
  @Input() text = '获取验证码';
  @Input() waitingText = (seconds: number): string => (seconds ? `${this.text}(${seconds})` : this.text);

  busy = false;
  secondsLeft?: number;

  private timer?: ReturnType<typeof setInterval>;
  private destroyed = false;

  get shownSeconds(): number | undefined {
    return this.busy && this.countsFromTap ? this.seconds : this.secondsLeft;
  }

  async tap(): Promise<void> {
    if (this.busy || this.secondsLeft !== undefined) return;
    this.busy = true;
    try {
      if ((await this.send()) && !this.destroyed) this.countDown();
    } finally {
      this.busy = false;
    }
  }

  ngOnDestroy(): void {
    this.destroyed = true;
    clearInterval(this.timer);
  }

  /** By the clock, since timers stand still while the user reads the code in another app. */
  private countDown(): void {
    const start = Date.now();
    this.secondsLeft = this.seconds;
    this.timer = setInterval(() => {
      const left = this.seconds - Math.round((Date.now() - start) / 1000);
      if (left > 0 || (left === 0 && this.release === 'after zero')) {
        this.secondsLeft = left;
        return;
      }
      this.secondsLeft = undefined;
      clearInterval(this.timer);
    }, 1000);
  }
}
