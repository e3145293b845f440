import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { TreatmentItemUpdateComponent } from '../../components/treatment-item-update/treatment-item-update.component';
import { newDrugItem } from '../../treatment-plan';
import { TreatmentUpdatePage } from '../treatment-update/treatment-update.page';

/** Writes an immunization program: a treatment plan of immunosuppressants alone. */
@Component({
  selector: 'immunization-program-update-page',
  imports: [AppSharedModule, TreatmentItemUpdateComponent],
  templateUrl: '../treatment-update/treatment-update.page.html',
})
export class ImmunizationProgramUpdatePage extends TreatmentUpdatePage {
  override readonly isImmunizationProgram = true;
  protected override readonly medicinePage = 'health-record/treatment/immunization-program-medicine-category';

  override async addRecTreatment(): Promise<void> {
    this.recTreatmentList.push(newDrugItem());
  }

  /** None of its own: it asks as every form does. */
  protected override setWayBack(): void {}
}
