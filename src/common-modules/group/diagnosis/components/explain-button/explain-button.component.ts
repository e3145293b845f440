import { Component, Input } from '@angular/core';
import informationCircleOutline from '@icons/information-circle-outline.svg';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';

/** Leads to what the bot knows of something: `<explain-button [name]="drug.drugName" (click)="explain(drug)" />` */
@Component({
  selector: 'explain-button',
  imports: [IconButtonComponent],
  template: `<button [icon]="informationCircleOutline" [label]="name + '的说明'" class="quiet"></button>`,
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
