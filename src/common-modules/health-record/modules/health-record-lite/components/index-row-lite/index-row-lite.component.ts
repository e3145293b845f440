/*
 * Holds one lab value and whether its explanation is open. That switch belongs to the row, so
 * opening one leaves the others as they are.
 */
import { Component, Input } from '@angular/core';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { LabValueComponent } from '@shared/components/lab-value/lab-value.component';
import { isNumericValue } from '@shared/components/index-row/numeric-value';
import type { IndexValue } from '@shared/health-record/server/index-value';

/** One value of a lab report, with what it means on request. */
@Component({
  selector: 'index-row-lite-component',
  imports: [IndexDescriptionComponent, LabValueComponent],
  templateUrl: './index-row-lite.component.html',
  styleUrl: './index-row-lite.component.css',
})
export class IndexRowLiteComponent {
  @Input({ required: true }) indexRow!: IndexValue;

  showDescription = false;

  /**
   * Goes by the value itself and not by a declared type, with the rule that `isNumericValue` sets
   * for other rows, too.
   */
  isValueTypeNumber(): boolean {
    return isNumericValue(this.indexRow.indexValue);
  }

  toggleDescription(): void {
    this.showDescription = !this.showDescription;
  }
}
