import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { ServerResponseComponent } from '../../components/server-response/server-response.component';
import { type MedicationDisease, SelfMedicationServer } from '../../self-medication.server';

/** The diseases of one kind. */
@Component({
  selector: 'second-disease-category-page',
  imports: [AppSharedModule, ServerResponseComponent],
  templateUrl: './second-disease-category.page.html',
})
export class SecondDiseaseCategoryPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);

  /** The category. */
  readonly params = this.appNavCtrl.getParams<{ diseaseId?: Id; diseaseName?: string }>();
  readonly diseaseList = loaded(() => this.selfMedicationServer.findDiseaseList(this.params?.diseaseId));

  ionViewWillEnter(): void {
    if (!this.diseaseList.isThere) void this.diseaseList.refresh();
  }

  navToDiseaseSymptoms({ id: diseaseId, diseaseName }: MedicationDisease): void {
    void this.appNavCtrl.push('self-medication/disease-symptoms', { diseaseId, diseaseName });
  }
}
