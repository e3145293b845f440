import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import notifications from '@icons/notifications.svg';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** Tells a waiting patient that the doctor is calling, or has called. A dialog. */
@Component({
  selector: 'waiting-remind-modal-component',
  imports: [DialogCardComponent, IonButton, IonIcon],
  template: `
    <dialog-card #card [closable]="false">
      <ion-icon [icon]="bell" aria-hidden="true" />
      <p>
        @if (isPassed) {
          您的号码 <strong>{{ code }}</strong> 已过号
        } @else {
          当前到号：<strong>{{ code }}</strong>
        }
      </p>
      <p>请您前往问诊医生处</p>
      <ion-button (click)="card.close()">我知道了</ion-button>
    </dialog-card>
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
    ion-icon {
      color: var(--accent);
      font-size: 64px;
    }
    p {
      margin: 12px 0 0;
      font-size: var(--text-large);
    }
    strong {
      color: var(--alert);
      font-size: var(--text-title);
    }
  `,
})
export class WaitingRemindModalComponent {
  @Input() code?: Id;
  /** The patient has missed the call. */
  @Input() isPassed = false;

  readonly bell = notifications;

  constructor() {
    // It opens by itself, and only once: the tap may have been meant for the page.
    inject(IonModalToken).backdropDismiss = false;
  }
}
