import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { SortUtils } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { MedicationCardComponent } from '../../components/medication-card/medication-card.component';
import { type Medication, allMedications } from '../../medication';

/** Finds drugs by a part of their names, or by the initials of its characters: "阿莫" or "amxl". */
@Component({
  selector: 'search-medication-page',
  imports: [AppSharedModule, MedicationCardComponent],
  templateUrl: './search-medication.page.html',
})
export class SearchMedicationPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly sortUtils = inject(SortUtils);

  /** Missing until something is searched for. */
  found?: readonly Medication[];

  search(text: string): void {
    const sought = text.trim().toUpperCase();
    const matches = ({ name }: Medication) =>
      [name, ...this.sortUtils.makePy(name)].some((written) => written.toUpperCase().includes(sought));
    this.found = sought ? allMedications.filter(matches) : undefined;
  }

  navBack(): void {
    this.appNavCtrl.pop();
  }
}
