import { Component, Input, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ModalController } from '@core/overlays/modal-controller';

/** Opens a dialog as a card: `this.modalUtils.openDialog<string>(ReasonDialogComponent, { title }, dialogCard)`. */
export const dialogCard = { cssClass: 'dialog-card' };

/**
 * The card that such a dialog shows: a close mark, a title, the content, and buttons in a row. The opener gets the value
 * that the card closes with, and nothing from the close mark.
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
})
export class DialogCardComponent {
  @Input() header = '';
  @Input() closable = true;

  private readonly modalController = inject(ModalController);

  close(value?: unknown): void {
    void this.modalController.dismiss(value);
  }
}
