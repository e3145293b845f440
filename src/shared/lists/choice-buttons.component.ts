import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Choice } from './choice';

/**
 * The foot of a page on which rows are ticked: all at once, and what then happens with them.
 *
 *     <choice-buttons [choice]="choice" unit="人" (done)="remind()">提醒成员</choice-buttons>
 */
@Component({
  selector: 'choice-buttons',
  imports: [AppSharedModule],
  template: `
    <div class="button-row">
      <ion-button fill="clear" [attr.aria-pressed]="choice.checkedAllState" (click)="choice.checkedAll()">
        <ion-icon slot="start" [name]="choice.checkedAllState ? 'checkmark-circle' : 'ellipse-outline'" />
        <span>
          全选
          @if (unit && choice.chosen.length; as count) {
            <small>已选择 {{ count }} {{ unit }}</small>
          }
        </span>
      </ion-button>
      <ion-button (click)="done.emit()"><ng-content /></ion-button>
    </div>
  `,
  styles: `
    span {
      white-space: nowrap;
    }
    small {
      display: block;
      margin-top: 2px;
      color: var(--text-muted);
      font-weight: 400;
    }
  `,
})
export class ChoiceButtonsComponent {
  @Input({ required: true }) choice!: Pick<Choice<object>, 'checkedAllState' | 'checkedAll' | 'chosen'>;
  /** Counts what is ticked, for a list too long to show it. */
  @Input() unit = '';
  @Output() readonly done = new EventEmitter<void>();
}
