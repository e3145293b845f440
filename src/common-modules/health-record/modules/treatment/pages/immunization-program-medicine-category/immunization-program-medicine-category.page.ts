/*
 * Leads through a tree of categories, one level a page. A category with children opens the same
 * route one level deeper and hands its children over, while one without children opens the drug
 * search with its name. A page that was handed no categories asks the server for them.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type ImmunosuppressantCategory, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import { loaded } from '@shared/loading/loaded';

/** One level of the immunosuppressants' categories. The last one leads to their drugs. */
@Component({
  selector: 'immunization-program-medicine-category-page',
  imports: [AppSharedModule],
  templateUrl: './immunization-program-medicine-category.page.html',
})
export class ImmunizationProgramMedicineCategoryPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly serverApis = inject(TreatmentServerApis);

  /**
   * Route parameters are text: without the conversion, the level after "1" would be "11" instead
   * of 2.
   */
  readonly categoryLevel = Number(inject(ActivatedRoute).snapshot.params['categoryLevel']);
  /** Those of this level; without them it is all from the top. */
  readonly categories = loaded(() => this.serverApis.getImmunosuppressant(), {
    given:
      this.appNavCtrl.getParams<`health-record/treatment/immunization-program-medicine-category/${string}`>()
        ?.medicineCatagoryList,
  });

  ionViewWillEnter(): void {
    // Entering happens again on the way back from a deeper page; categories that are there already
    // are kept and not fetched anew.
    if (!this.categories.value) void this.categories.refresh();
  }

  chooseMedicineCategory({ name, children }: ImmunosuppressantCategory) {
    if (!children?.length) return this.openDrugs({ medicineCategoryName: name });
    const nextLevel = `health-record/treatment/immunization-program-medicine-category/${this.categoryLevel + 1}`;
    return this.appNavCtrl.push(nextLevel, { medicineCatagoryList: children });
  }

  /**
   * Without params no category name goes along, and the search is not narrowed.
   */
  openDrugs(params?: { medicineCategoryName: string }) {
    return this.appNavCtrl.push('health-record/treatment/immunization-program-medicine-select', params);
  }
}
