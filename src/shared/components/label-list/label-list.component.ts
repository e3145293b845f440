import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';

/** A label of the information items. */
export interface InformationLabel {
  labelId: Id;
  labelName: string;
}

/** A row of tabs, one a label. The mark follows the page's `labelName`, not the tap. */
@Component({
  selector: 'label-list-component',
  templateUrl: './label-list.component.html',
  styleUrl: './label-list.component.css',
})
export class LabelListComponent {
  @Input() items?: readonly InformationLabel[] = [];
  /** Caption of the current label. */
  @Input() labelName?: string;
  @Output() readonly childEvent = new EventEmitter<InformationLabel>();

  itemSelected(item: InformationLabel): void {
    this.childEvent.emit(item);
  }
}
