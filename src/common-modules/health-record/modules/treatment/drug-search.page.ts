import { Directive, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { type DrugSearchItem, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import type { PagedList } from '@shared/lists/paged-list';

/** What the pages answer that lead to a medicine. */
export interface ChosenMedicine {
  medicine: DrugSearchItem;
}

/** Finds a medicine by its name, and answers with it. Where it is looked for differs. */
@Directive()
export abstract class DrugSearchPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly serverApis = inject(TreatmentServerApis);

  abstract readonly medicineList: PagedList<DrugSearchItem, string>;
  abstract medicineSelect(medicine: DrugSearchItem): void;

  ionViewWillEnter(): void {
    void this.medicineList.refresh();
  }
}
