import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DrugSearchItem, TreatmentItem } from '@shared/health-record/server/treatment.server';
import { pagedList } from '@shared/lists/paged-list';
import { DrugSearchPage } from '../../drug-search.page';
import { chooseDrug } from '../../treatment-plan';

interface SelectParams {
  /** The item that the medicine is for. */
  recTreatment: TreatmentItem;
  /** Without one all immunosuppressants are looked through. */
  medicineCategoryName?: string;
}

/** Finds an immunosuppressant, and writes it into the item of the editor that asked for it. */
@Component({
  selector: 'immunization-program-medicine-select-page',
  imports: [AppSharedModule],
  templateUrl: '../../drug-search.page.html',
})
export class ImmunizationProgramMedicineSelectPage extends DrugSearchPage {
  private readonly params = this.appNavCtrl.getParams<SelectParams>()!;

  readonly medicineList = pagedList(
    (page, name: string) =>
      this.serverApis.findDrugByImmunosuppressant({ name, dictValue: this.params.medicineCategoryName, ...page }),
    { query: '', pageSize: 30, end: 'empty page' },
  );

  medicineSelect(drug: DrugSearchItem): void {
    chooseDrug(this.params.recTreatment, drug);
    this.appNavCtrl.back('health-record/treatment/immunization-program-update');
  }
}
