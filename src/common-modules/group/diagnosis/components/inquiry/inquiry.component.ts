import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';
import { DateTextPipe } from '@shared/dates/date-text.pipe';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { IndexAnomalyEntry, IndexAnomalyList } from '../../index-entry';
import type { OperationRecord } from '../../inquiry';
import { IndexValuesComponent } from '../index-values/index-values.component';

/** Abnormal lab values and the operation of a smart diagnosis, both folded at first. No page has it yet. */
@Component({
  selector: 'inquiry-component',
  imports: [IonIcon, IconButtonComponent, DateTextPipe, IndexValuesComponent],
  templateUrl: './inquiry.component.html',
  styleUrl: './inquiry.component.css',
})
export class InquiryComponent {
  @Input() item?: IndexAnomalyList & { operationInfo?: OperationRecord };
  /** What is to be explained; nothing where the whole list is wanted. */
  @Output() readonly childEvent = new EventEmitter<KeywordLinkItem | void>();

  show = false;
  showOperationInfo = false;

  indexSelected({ indexCode, indexName }: IndexAnomalyEntry): void {
    this.childEvent.emit({ show_id: indexCode!, show_msg: indexName, type: 'index' });
  }

  showBig(): void {
    this.childEvent.emit();
  }
}
