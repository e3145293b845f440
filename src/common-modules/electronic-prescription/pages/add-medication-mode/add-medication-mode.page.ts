/*
 * Leads from the prescription to the two pages where a drug can be found, the catalogue by
 * category and the search, passing no parameters and storing nothing.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import documentText from '@icons/document-text.svg';
import grid from '@icons/grid.svg';
import time from '@icons/time.svg';
import { AppSharedModule } from '@shared/app-shared.module';

/** The ways to a drug. */
@Component({
  selector: 'add-medication-mode-page',
  imports: [AppSharedModule],
  templateUrl: './add-medication-mode.page.html',
  styleUrl: './add-medication-mode.page.css',
})
export class AddMedicationModePage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * A field, because the template reaches members of the class but not the imports of its file.
   */
  readonly icons = { documentText, grid, time };

  navToMedicationCategory() {
    return this.appNavCtrl.push('electronic-prescription/medication-category');
  }

  navToSearchMedication() {
    return this.appNavCtrl.push('electronic-prescription/search-medication');
  }
}
