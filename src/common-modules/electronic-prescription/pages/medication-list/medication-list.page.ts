/*
 * Shows a card for each drug in the list handed over by the category page, or for the whole
 * catalogue when it is opened without one.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { MedicationCardComponent } from '../../components/medication-card/medication-card.component';
import { allMedications } from '../../medication';

/** The drugs of one group of the catalogue; all of them where no group was chosen. */
@Component({
  selector: 'medication-list-page',
  imports: [AppSharedModule, MedicationCardComponent],
  template: `
    <ion-header heading="药品列表" />
    <ion-content>
      @for (medication of medicationList; track medication.id) {
        <medication-card-component [medication]="medication" />
      }
    </ion-content>
  `,
})
export class PrescriptionMedicationListPage {
  /**
   * Read once, when the page is built. Only a missing list falls back to the catalogue; an empty
   * group stays empty.
   */
  readonly medicationList =
    inject(AppNavController).getParams<'electronic-prescription/medication-list'>()?.medications ?? allMedications;
}
