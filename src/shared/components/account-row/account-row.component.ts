import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';

/**
 * An account that a tap has the app go on with, in a list of them:
 *
 *     <account-row [isInUse]="!!account.selected" [name]="account.name" [note]="account.phone" (choose)="use(account)" />
 */
@Component({
  selector: 'account-row',
  imports: [IonIcon, IonItem, IonLabel],
  template: `
    <ion-item button [detail]="false" [attr.aria-current]="isInUse || null" (click)="choose.emit()">
      <ion-label>
        <h3>{{ name }}</h3>
        <p>{{ note }}</p>
      </ion-label>
      @if (isInUse) {
        <ion-icon slot="end" name="checkmark" color="primary" aria-hidden="true" />
      }
    </ion-item>
  `,
  styles: `
    [aria-current] {
      --background: var(--accent-soft);
    }
  `,
})
export class AccountRowComponent {
  @Input({ required: true }) name!: string;
  @Input() note?: string | null;
  @Input() isInUse = false;
  @Output() readonly choose = new EventEmitter<void>();
}
