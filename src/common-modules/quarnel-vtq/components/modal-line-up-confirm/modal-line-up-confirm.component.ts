/*
 * Shows the call to the machine with its use code, and offers two ways out: the button, and the
 * first emission of `turnOver`. Both go through `submit`, which dismisses the dialog without a
 * value, so the opener can't tell them apart. The card has no close control of its own.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { NEVER, type Observable } from 'rxjs';
import type { VtqQueueInfo } from '../../kiosk-queue';

/**
 * Tells the user that the machine waits for the use code, and which that is: the call comes over any page. Closes by itself
 * when the machine waits no longer.
 */
@Component({
  selector: 'modal-line-up-confirm-component',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card header="提示" [closable]="false">
      <p>已轮到您使用设备！请于<b>90秒内</b>将使用码输入设备，过时将重新排队。</p>
      @if (place?.accessCode; as accessCode) {
        <p>
          使用码<strong>{{ accessCode }}</strong>
        </p>
      }
      <ion-button (click)="submit()">我知道了</ion-button>
    </dialog-card>
  `,
  styleUrl: '../queue-dialog.css',
  styles: `
    b {
      color: var(--alert);
      white-space: nowrap;
    }
    strong {
      display: block;
      color: var(--accent);
      font-size: 2.5rem;
      font-variant-numeric: tabular-nums;
      letter-spacing: 0.08em;
      line-height: 1.4;
    }
  `,
})
export class ModalLineUpConfirmComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);
  /**
   * `takeUntilDestroyed` without an argument needs an injection context. It is therefore created
   * with the fields and only applied in `ngOnInit`, where calling it would throw.
   */
  private readonly untilDestroyed = takeUntilDestroyed();

  @Input() place?: Pick<VtqQueueInfo, 'accessCode'>;
  /**
   * Emits when the turn is over; the value doesn't matter. Without this input the dialog stays
   * until the button is tapped.
   */
  @Input() turnOver: Observable<unknown> = NEVER;

  ngOnInit(): void {
    this.turnOver.pipe(this.untilDestroyed).subscribe(() => this.submit());
  }

  submit(): void {
    void this.dialog.dismiss();
  }
}
