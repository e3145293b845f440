/*
 * Shows the diseases of the kind chosen one page earlier and leads from one of them to its
 * symptoms. Id and name of the kind come as page parameters: the id selects the list, the name
 * becomes the title. The template is the one that the page of kinds uses too.
 */
import { Component, inject } from '@angular/core';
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
  templateUrl: '../disease-choice.page.html',
})
export class SecondDiseaseCategoryPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);

  /** The category. */
  private readonly params = this.appNavCtrl.getParams<'self-medication/second-disease-category'>();
  /**
   * Without parameters the title stays empty.
   */
  readonly title = this.params?.diseaseName ?? '';
  readonly question = '您具体属于以下哪种病症？';
  /**
   * Here diseaseId is the id of the kind, not of a single disease.
   */
  readonly diseases = loaded(() => this.selfMedicationServer.findDiseaseList(this.params?.diseaseId));

  ionViewWillEnter(): void {
    // A list that is there is kept on the way back from the symptoms.
    if (!this.diseases.isThere) void this.diseases.refresh();
  }

  /**
   * From here on diseaseId means the chosen disease itself, by which the next page finds the
   * symptoms.
   */
  choose({ id: diseaseId, diseaseName }: MedicationDisease): void {
    void this.appNavCtrl.push('self-medication/disease-symptoms', { diseaseId, diseaseName });
  }
}
