/*
 * Searches medicines by name and hands the chosen one back to the page that opened the search.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DrugSearchItem } from '@shared/health-record/server/treatment.server';
import { pagedList } from '@shared/lists/paged-list';
import { type ChosenMedicine, DrugSearchPage } from '../../drug-search.page';

/** Finds any medicine. */
@Component({
  selector: 'treatment-medicine-select-page',
  imports: [AppSharedModule],
  templateUrl: '../../drug-search.page.html',
})
export class TreatmentMedicineSelectPage extends DrugSearchPage {
  /**
   * The server call takes a name and no page, so the first answer is taken as the whole list.
   */
  readonly medicineList = pagedList((_page, name: string) => this.serverApis.getDrugByParam(name), {
    query: '',
    end: 'first page',
  });

  medicineSelect(medicine: DrugSearchItem): void {
    // The editor awaits this answer and reads its medicine field.
    this.appNavCtrl.pop({ medicine } satisfies ChosenMedicine);
  }
}
