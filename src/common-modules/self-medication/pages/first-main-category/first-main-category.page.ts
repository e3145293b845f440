/*
 * Shows the kinds of diseases as the first step of finding a drug, and passes the chosen one on to
 * the page of its diseases. It shares its template with that second page.
 */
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
  templateUrl: '../disease-choice.page.html',
})
export class FirstMainCategoryPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);

  /**
   * The shared template reads title, question, diseases and choose(), so these names must agree
   * with those in SecondDiseaseCategoryPage.
   */
  readonly title = '自测用药';
  readonly question = '您的病症属于以下哪种？';
  readonly diseases = loaded(() => this.selfMedicationServer.findDiseaseTypeList());

  ionViewWillEnter(): void {
    // Kept once loaded; a failed list is asked for again at the next entry.
    if (!this.diseases.isThere) void this.diseases.refresh();
  }

  /**
   * The name goes along because the next page uses it as its title.
   */
  choose({ id: diseaseId, diseaseName }: MedicationDisease): void {
    void this.appNavCtrl.push('self-medication/second-disease-category', { diseaseId, diseaseName });
  }
}
