/*
 * Shows the outcome of a request as a text, with a check mark above it on success. The two inputs
 * are independent: the mark and the closing value come from `response`, the text from `message`
 * alone.
 */
import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import type { HisGatewayResult } from '../../his-records';

/** What has become of a booking. A dialog; "确定" closes it with whether there is one. */
@Component({
  selector: 'response-modal-component',
  imports: [DialogCardComponent, IonButton, IonIcon],
  template: `
    <dialog-card #card>
      @if (response?.success) {
        <ion-icon name="checkmark-circle" aria-hidden="true" />
      }
      <p>{{ message }}</p>
      <ion-button (click)="card.close(response?.success)">确定</ion-button>
    </dialog-card>
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
    ion-icon {
      margin-top: var(--gap);
      color: var(--accent);
      font-size: 64px;
    }
    p {
      margin: 12px 28px 0;
      font-size: var(--text-large);
      overflow-wrap: anywhere;
    }
  `,
})
export class ResponseModalComponent {
  /**
   * When unset, there is no check mark and the button closes with `undefined`, not `false`.
   */
  @Input() response?: HisGatewayResult;
  /**
   * A reason in `response.message` is not read here; the opener has to pass it in.
   */
  @Input() message = '';
}
