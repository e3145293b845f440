import { Directive, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { type DrugSearchItem, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import type { PagedList } from '@shared/lists/paged-list';

/** Finds a medicine by its name. Where it is looked for, and what is done with it, differs. */
@Directive()
export abstract class DrugSearchPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly serverApis = inject(TreatmentServerApis);

  abstract readonly medicineList: PagedList<DrugSearchItem, string>;
  abstract medicineSelect(drug: DrugSearchItem): void;

  ionViewWillEnter(): void {
    void this.medicineList.refresh();
  }

  searchByName(name: string): void {
    // A medicine found by the last search must not be taken for a result of this one.
    this.medicineList.rows = [];
    void this.medicineList.search(name);
  }
}
