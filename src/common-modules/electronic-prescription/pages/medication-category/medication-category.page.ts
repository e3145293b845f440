/*
 * Shows the catalogue by category and opens either the search or the drugs of one group. The
 * chosen group's list travels as a page parameter, so the list page needs no lookup.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { type MedicationGroup, medicationCategories } from '../../medication';

/** Drugs by what they are for. */
@Component({
  selector: 'medication-category-page',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './medication-category.page.html',
})
export class MedicationCategoryPage {
  private readonly appNavCtrl = inject(AppNavController);

  readonly categorys = medicationCategories;
  /**
   * The first category is open at the start; the "!" relies on a catalogue that is not empty.
   */
  selected = this.categorys[0]!;

  navToSearchMedication() {
    return this.appNavCtrl.push('electronic-prescription/search-medication');
  }

  navToMedicationList({ medications }: MedicationGroup) {
    return this.appNavCtrl.push('electronic-prescription/medication-list', { medications });
  }
}
