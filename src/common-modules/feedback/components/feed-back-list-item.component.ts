/*
 * Shows the values as radio buttons and emits the id of the one ticked, leaving it to the parent
 * to find the item. With no items it draws nothing, not even the heading.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MedicalFeedbackItem } from '../medical-feedback-item';

/** The lab values to choose from. */
@Component({
  selector: 'feed-back-list-item-component',
  imports: [AppSharedModule],
  template: `
    @if (items.length) {
      <h2 class="section-title">反馈问题</h2>
      <ion-radio-group aria-label="反馈问题" [(ngModel)]="checkedItem" (ngModelChange)="childEvent.emit($event)">
        <ion-list class="card">
          @for (item of items; track $index) {
            <ion-item>
              <ion-radio mode="md" [value]="item.indexId">{{ item.adviseName }}</ion-radio>
            </ion-item>
          }
        </ion-list>
      </ion-radio-group>
    }
  `,
})
export class FeedBackListItemComponent {
  @Input({ required: true }) items!: readonly MedicalFeedbackItem[];
  /** The `indexId` of the chosen value. */
  @Output() readonly childEvent = new EventEmitter<Id>();

  /**
   * Written by the radio group through ngModel. Items are told apart by indexId alone, so two with
   * the same id would count as one choice.
   */
  checkedItem: Id = '';
}
