/*
 * Offers the recommended packages and reports the tapped one through `outputEvent`; where that
 * leads is up to the parent.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { itemsIn } from '@common-modules/mall/modules/medical-exam-package/exam-items';
import { AppSharedModule } from '@shared/app-shared.module';
import type { RecommendedPackageSlot } from '../../examinations';

/** The examinations at a hospital that follow from those at the health house. */
@Component({
  selector: 'recommend-list-component',
  imports: [AppSharedModule],
  templateUrl: './recommend-list.component.html',
  styles: `
    button {
      display: flex;
      width: 100%;
      text-align: start;
    }
    p {
      margin: 4px 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class RecommendListComponent {
  @Input() recommendList?: RecommendedPackageSlot[] | null;
  @Output() readonly outputEvent = new EventEmitter<RecommendedPackageSlot>();

  /**
   * Puts a slash after each name, the last one included: items 甲 and 乙 give `甲/乙/`. No items give
   * an empty string.
   */
  itemsOf({ packages }: RecommendedPackageSlot): string {
    return itemsIn(packages)
      .map(({ name }) => `${name}/`)
      .join('');
  }

  navToExamPackageDetail(slot: RecommendedPackageSlot): void {
    this.outputEvent.emit(slot);
  }
}
