import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { TreatmentItem } from '@shared/health-record/server/treatment.server';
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

  override async addRecTreatment(): Promise<void> {
    this.recTreatmentList.push(newDrugItem());
  }

  /** The pages that this leads to write the medicine into the item and come back here. */
  override async chooseMedicine(recTreatment: TreatmentItem): Promise<void> {
    await this.appNavCtrl.push('health-record/treatment/immunization-program-medicine-category', { recTreatment });
  }
}
