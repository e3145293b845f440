import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import informationCircleOutline from '@icons/information-circle-outline.svg';

/** Leads to what the bot knows of something: `<explain-button [name]="drug.drugName" (click)="explain(drug)" />` */
@Component({
  selector: 'explain-button',
  imports: [IonIcon],
  template: `
    <button type="button" class="icon-button quiet" [attr.aria-label]="name + '的说明'">
      <ion-icon [icon]="informationCircleOutline" />
    </button>
  `,
  styles: `
    /* The icon ends where the rows do. */
    :host {
      flex: none;
      margin-inline-end: -12px;
    }
  `,
})
export class ExplainButtonComponent {
  readonly informationCircleOutline = informationCircleOutline;

  @Input({ required: true }) name!: string;
}
