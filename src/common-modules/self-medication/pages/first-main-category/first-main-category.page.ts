import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { ServerResponseComponent } from '../../components/server-response/server-response.component';
import { type MedicationDisease, SelfMedicationServer } from '../../self-medication.server';

/** The kinds of diseases against which people take drugs on their own. */
@Component({
  selector: 'first-main-category-page',
  imports: [AppSharedModule, ServerResponseComponent],
  templateUrl: './first-main-category.page.html',
})
export class FirstMainCategoryPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);

  readonly categoryList = loaded(() => this.selfMedicationServer.findDiseaseTypeList());

  ionViewWillEnter(): void {
    if (!this.categoryList.isThere) void this.categoryList.refresh();
  }

  navToSecondDiseaseCategory({ id: diseaseId, diseaseName }: MedicationDisease): void {
    void this.appNavCtrl.push('self-medication/second-disease-category', { diseaseId, diseaseName });
  }
}
