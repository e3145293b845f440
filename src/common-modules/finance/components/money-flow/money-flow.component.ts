import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MoneyFlowRecord } from '../../finance';

/** By `typeInt`: money that came or went, and months that were settled. */
const lines = [1, 2, 3, 4, 5, 8, 11, 12, 13];
const MONTH = 17;

/** The lines of an account. What the app does not know is an empty one. */
@Component({
  selector: 'money-flow-component',
  imports: [AppSharedModule],
  templateUrl: './money-flow.component.html',
  styleUrl: './money-flow.component.css',
})
export class MoneyFlowComponent {
  @Input({ required: true }) items!: readonly MoneyFlowRecord[];

  kindOf({ typeInt }: MoneyFlowRecord): 'line' | 'month' | undefined {
    if (Number(typeInt) === MONTH) return 'month';
    return lines.includes(Number(typeInt)) ? 'line' : undefined;
  }

  hasCome({ transferType }: MoneyFlowRecord): boolean {
    return Number(transferType) === 1;
  }

  hasExpense({ managementExpense }: MoneyFlowRecord): boolean {
    return !!Number(managementExpense);
  }
}
