import { Component, type OnInit, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  type ImmunosuppressantCategory,
  type TreatmentItem,
  TreatmentServerApis,
} from '@shared/health-record/server/treatment.server';
import { loaded } from '@shared/loading/loaded';
import { of } from 'rxjs';

interface CategoryParams {
  /** The item that the medicine is for. */
  recTreatment: TreatmentItem;
  /** The categories of this level; without them all from the top. */
  medicineCatagoryList?: ImmunosuppressantCategory[];
}

/** One level of the immunosuppressants' categories. The last one leads to their drugs. */
@Component({
  selector: 'immunization-program-medicine-category-page',
  imports: [AppSharedModule],
  templateUrl: './immunization-program-medicine-category.page.html',
})
export class ImmunizationProgramMedicineCategoryPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly serverApis = inject(TreatmentServerApis);

  readonly categoryLevel = Number(inject(ActivatedRoute).snapshot.params['categoryLevel']);
  private readonly params = this.appNavCtrl.getParams<CategoryParams>()!;
  readonly categories = loaded(() => {
    const { medicineCatagoryList } = this.params;
    return medicineCatagoryList?.length ? of(medicineCatagoryList) : this.serverApis.getImmunosuppressant();
  });

  ngOnInit(): void {
    void this.categories.refresh();
  }

  chooseMedicineCategory({ name, children }: ImmunosuppressantCategory) {
    const { recTreatment } = this.params;
    if (!children?.length) return this.openDrugs({ medicineCategoryName: name, recTreatment });
    const nextLevel = `health-record/treatment/immunization-program-medicine-category/${this.categoryLevel + 1}`;
    return this.appNavCtrl.push(nextLevel, { medicineCatagoryList: children, recTreatment });
  }

  searchByName() {
    return this.openDrugs({ recTreatment: this.params.recTreatment });
  }

  private openDrugs(params: object) {
    return this.appNavCtrl.push('health-record/treatment/immunization-program-medicine-select', params);
  }
}
