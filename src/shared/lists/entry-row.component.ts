import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';

/**
 * An entry in its list: a tap opens it, and a swipe uncovers "删除", after whatever other `ion-item-option` the list puts
 * in. An icon marked with `deletion` takes the place of the word. Who may not write only reads.
 *
 *     <entry-row [canWrite]="canWrite" (choose)="open(address)" (delete)="delete(address)">
 *       <ion-label>{{ address.name }}</ion-label>
 *       <ion-item-option (click)="makeDefault(address)">设为默认</ion-item-option>
 *     </entry-row>
 */
@Component({
  selector: 'entry-row',
  imports: [IonItem, IonItemOption, IonItemOptions, IonItemSliding],
  template: `
    <ion-item-sliding #row>
      <ion-item [button]="canChoose && choose.observed" (click)="canChoose && choose.emit()"><ng-content /></ion-item>
      @if (canWrite) {
        <ion-item-options side="end" (click)="row.close()">
          <ng-content select="ion-item-option" />
          <ion-item-option color="danger" (click)="delete.emit()">
            <ng-content select="[deletion]">删除</ng-content>
          </ion-item-option>
        </ion-item-options>
      }
    </ion-item-sliding>
  `,
  styles: `
    :host {
      display: block;
    }
    :host(:last-child) ion-item {
      --inner-border-width: 0;
    }
    ion-item-option {
      min-width: 72px;
      font-size: 1rem;
    }
  `,
})
export class EntryRowComponent {
  @Input() canWrite = true;
  /** False where a tap would lead nowhere. */
  @Input() canChoose = true;
  @Output() readonly choose = new EventEmitter<void>();
  @Output() readonly delete = new EventEmitter<void>();
}
