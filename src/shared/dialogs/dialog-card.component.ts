import { Component, Input, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModalToken } from '@ionic/angular/ion-modal-token';

/**
 * The card that a dialog shows on the dimmed page: a close mark, a title, the content, and buttons in a row. The opener
 * gets the value that the card closes with, and nothing from the close mark:
 *
 *     const reason = await this.modalUtils.openDialog<string>(ReasonDialogComponent);
 *
 *     <dialog-card #card header="拒绝原因">
 *       <ion-textarea [(ngModel)]="reason" />
 *       <ion-button fill="outline" (click)="card.close()">取消</ion-button>
 *       <ion-button (click)="card.close(reason)">确定</ion-button>
 *     </dialog-card>
 */
@Component({
  selector: 'dialog-card',
  imports: [IonIcon],
  template: `
    @if (closable) {
      <button type="button" class="close" aria-label="关闭" (click)="close()"><ion-icon name="close" /></button>
    }
    @if (header) {
      <h2>{{ header }}</h2>
    }
    <ng-content />
    <div class="buttons"><ng-content select="ion-button" /></div>
  `,
  styleUrl: './dialog-card.component.css',
  // A tap beside the card, as to put the keyboard away, must not take away what has been written on it.
  host: { '(input)': 'dialog.backdropDismiss = false' },
})
export class DialogCardComponent {
  @Input() header = '';
  @Input() closable = true;

  protected readonly dialog = inject(IonModalToken);

  constructor() {
    this.dialog.classList.add('dialog-card');
  }

  /** Closes this dialog, also when another has opened above it meanwhile. */
  close(value?: unknown): void {
    void this.dialog.dismiss(value);
  }
}
