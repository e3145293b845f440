import { Component, EventEmitter, Output, ViewEncapsulation, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModalToken } from '@ionic/angular/ion-modal-token';

/**
 * The frame of a notice that comes unasked over the darkened page: a card in the middle, its buttons at the foot, and a
 * round close icon below it. What a page itself asks stands on a `dialog-card`. A component that is opened as a dialog
 * puts its content inside:
 *
 *     <notice-dialog (closed)="close()">
 *       <h2>…</h2>
 *       <ion-button expand="block" (click)="agree()">同意</ion-button>
 *     </notice-dialog>
 */
@Component({
  selector: 'notice-dialog',
  imports: [IonIcon],
  templateUrl: './notice-dialog.component.html',
  styleUrl: './notice-dialog.component.css',
  // The styles also change the dialog around the component, which its own could not reach.
  encapsulation: ViewEncapsulation.None,
  // As on a `dialog-card`: what has been written stays.
  host: { '(input)': 'dialog.backdropDismiss = false' },
})
export class NoticeDialogComponent {
  @Output() closed = new EventEmitter<void>();

  protected readonly dialog = inject(IonModalToken);

  constructor() {
    this.dialog.classList.add('notice-modal');
  }
}
