import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DrugSearchItem } from '@shared/health-record/server/treatment.server';
import { pagedList } from '@shared/lists/paged-list';
import { type ChosenMedicine, DrugSearchPage } from '../../drug-search.page';

/** Finds an immunosuppressant, and answers the editor with it, past the categories that have led here. */
@Component({
  selector: 'immunization-program-medicine-select-page',
  imports: [AppSharedModule],
  templateUrl: '../../drug-search.page.html',
})
export class ImmunizationProgramMedicineSelectPage extends DrugSearchPage {
  /** Without one all immunosuppressants are looked through. */
  private readonly category =
    this.appNavCtrl.getParams<'health-record/treatment/immunization-program-medicine-select'>()?.medicineCategoryName;

  readonly medicineList = pagedList(
    (page, name: string) => this.serverApis.findDrugByImmunosuppressant({ name, dictValue: this.category, ...page }),
    { query: '', pageSize: 30, end: 'never' },
  );

  medicineSelect(medicine: DrugSearchItem): void {
    const chosen: ChosenMedicine = { medicine };
    this.appNavCtrl.back('health-record/treatment/immunization-program-update', chosen);
  }
}
