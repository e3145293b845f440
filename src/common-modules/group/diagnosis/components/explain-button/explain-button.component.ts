/*
 * Puts a help icon on the shared icon button and builds its label from the given name. It declares
 * no output: a parent binds the native click, which bubbles from the inner button to the host.
 */
import { Component, Input } from '@angular/core';
import helpCircleOutline from '@icons/help-circle-outline.svg';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';

/** Leads to what the bot knows of something: `<explain-button [name]="drug.drugName" (click)="explain(drug)" />` */
@Component({
  selector: 'explain-button',
  imports: [IconButtonComponent],
  template: `<button [icon]="helpCircleOutline" [label]="name + '的说明'" class="quiet"></button>`,
  styles: `
    /* The icon ends where the rows do. */
    :host {
      flex: none;
      margin-inline-end: -12px;
    }
  `,
})
export class ExplainButtonComponent {
  readonly helpCircleOutline = helpCircleOutline;

  @Input({ required: true }) name!: string;
}
