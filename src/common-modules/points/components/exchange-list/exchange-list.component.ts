/*
 * Shows exchange records for one of the two lists, and finds the wording and look that go with a
 * record's state.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ExchangeState, GiftExchangeRecord } from '../../points';

const states: Record<string, { text: string; look: string }> = {
  1: { text: '已处理', look: 'good' },
  2: { text: '退回', look: 'refused' },
};

/** Gifts that were asked for. */
@Component({
  selector: 'exchange-list-component',
  imports: [AppSharedModule],
  templateUrl: './exchange-list.component.html',
})
export class ExchangeListComponent {
  @Input({ required: true }) items!: readonly GiftExchangeRecord[];
  @Input({ required: true }) flowType!: ExchangeState;

  /**
   * The state may come as 1 or '1', since the key is made a text first. A state outside the table
   * gives undefined.
   */
  stateOf({ state }: GiftExchangeRecord) {
    return states[String(state)];
  }
}
