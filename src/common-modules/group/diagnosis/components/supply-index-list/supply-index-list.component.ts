/*
 * Edits the rows of the given reports in place: a picked value is written straight to the
 * `indexValue` of the parent's own object. So there is no output for values; the parent reads them
 * from its rows when it needs them. Only the request to explain an index leaves as an event.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { SupplyIndex, SupplyReport } from '../../index-entry';
import { isFixedValue } from '../../supplied-values';
import { ExplainButtonComponent } from '../explain-button/explain-button.component';

/** Takes the values of indexes, report by report, into the page's own rows. */
@Component({
  selector: 'supply-index-list-component',
  imports: [ExplainButtonComponent, FormsModule, IonIcon, IconButtonComponent],
  templateUrl: './supply-index-list.component.html',
  styleUrl: './supply-index-list.component.css',
})
export class SupplyIndexListComponent {
  private readonly actionSheetUtils = inject(ActionSheetUtils);

  readonly isFixedValue = isFixedValue;

  @Input() items?: { obj?: SupplyReport[] | null };
  /** What the bot knows of an index. */
  @Output() readonly childEvents = new EventEmitter<KeywordLinkItem>();

  /** The first value of the list stands for none. */
  async selectValue(index: SupplyIndex): Promise<void> {
    // With the values "none", "+" and "-" the sheet offers "+" and "-". A missing list or one with
    // a single entry gives no choices.
    const choices = (index.selectValue ?? []).slice(1).map(({ value }) => ({ text: value, value }));
    // A sheet closed without a choice (null or undefined) keeps the value that the row had.
    index.indexValue = (await this.actionSheetUtils.choose('请选择对应值', choices, '取消')) ?? index.indexValue;
  }

  help({ indexCode, indexName }: SupplyIndex): void {
    // The code goes out rather than `indexId`, as it is the key to the bot's knowledge.
    this.childEvents.emit({ show_id: indexCode!, show_msg: indexName, type: 'index' });
  }
}
