import { Component, EventEmitter, Input, Output } from '@angular/core';
import { isNumericValue } from '@shared/components/index-row/numeric-value';
import { LabValueComponent } from '@shared/components/lab-value/lab-value.component';
import { DateTextPipe } from '@shared/dates/date-text.pipe';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { IndexAnomalyEntry } from '../../index-entry';
import { ExplainButtonComponent } from '../explain-button/explain-button.component';

/** Lab indexes with their latest values, under the titles of their reports. */
@Component({
  selector: 'index-values',
  imports: [ExplainButtonComponent, DateTextPipe, LabValueComponent],
  templateUrl: './index-values.component.html',
  styleUrl: './index-values.component.css',
})
export class IndexValuesComponent {
  readonly isNumericValue = isNumericValue;

  /** Each title once. */
  @Input() titles?: IndexAnomalyEntry['parentName'][];
  @Input() entries?: IndexAnomalyEntry[];
  /** A tap on the name of an index; without a listener it is no button. */
  @Output() readonly open = new EventEmitter<IndexAnomalyEntry>();
  /** What the bot knows of the index. */
  @Output() readonly explain = new EventEmitter<KeywordLinkItem>();

  under(title: IndexAnomalyEntry['parentName']): IndexAnomalyEntry[] {
    return this.entries?.filter(({ parentName }) => parentName === title) ?? [];
  }

  indexSelected({ indexCode, indexName }: IndexAnomalyEntry): void {
    this.explain.emit({ show_id: indexCode!, show_msg: indexName, type: 'index' });
  }
}
