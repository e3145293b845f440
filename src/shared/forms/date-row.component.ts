import { Component, Input, booleanAttribute } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { DateFieldComponent } from '@shared/forms/date-field.component';

/**
 * The row of a form for a date or time, which takes whatever `date-field` takes:
 *
 *     <date-row label="出生日期" isRequired [last]="today" [(ngModel)]="form.birthday" />
 */
@Component({
  selector: 'date-row',
  imports: [IonItem, IonLabel],
  template: `
    <ion-item button [class.required]="isRequired" [detail]="detail" (click)="open()">
      <ion-label>{{ label }}</ion-label>
      <span slot="end" [class.muted]="!shown">{{ shown || placeholder }}</span>
    </ion-item>
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: DateRowComponent, multi: true }],
})
export class DateRowComponent extends DateFieldComponent {
  @Input({ required: true }) label!: string;
  /** Shows an arrow at the end. */
  @Input() detail = true;
  @Input({ transform: booleanAttribute }) isRequired = false;
}
