import { Component, Input } from '@angular/core';

/** Picks the days of which the income is shown. A dialog that closes with `{ startTime, endTime }`, or with nothing. */
@Component({ selector: 'modal-finance-filter-component', template: '' })
export class ModalFinanceFilterComponent {
  @Input() startTime?: string | null;
  @Input() endTime?: string | null;
}
