/*
 * Loads one drug by the id in the page parameters and offers its data to the template, with a
 * table of labels that says which fields to show. The request runs on entering, and again on a
 * later entry only if nothing is there yet.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ServerResponseComponent } from '../../components/server-response/server-response.component';
import { type DrugDetail, SelfMedicationServer } from '../../self-medication.server';

/**
 * Label and field in the order of the table. The keyof type makes a field that DrugDetail lacks a
 * compile error.
 */
const parameters: [label: string, field: keyof DrugDetail][] = [
  ['药物成分：', 'component'],
  ['用法剂量：', 'dosage'],
  ['对症疾病：', 'indication'],
  ['注意事项：', 'precautions'],
  ['药物禁忌：', 'contraindications'],
  ['不良反应：', 'adversereactions'],
  ['生产企业：', 'companyName'],
];

/** What the catalogue has about a drug. */
@Component({
  selector: 'medication-detail-page',
  imports: [AppSharedModule, ServerResponseComponent],
  templateUrl: './medication-detail.page.html',
  styleUrl: './medication-detail.page.css',
})
export class MedicationDetailPage implements ViewWillEnter {
  private readonly selfMedicationServer = inject(SelfMedicationServer);
  private readonly params = inject(AppNavController).getParams<'self-medication/medication-detail'>();

  /**
   * Takes the drug out of its envelope. A success without obj gives undefined, which the page
   * shows as no data and not as a failure.
   */
  readonly medicationDetail = loaded(() =>
    this.selfMedicationServer.getDrugById(this.params?.drugId).pipe(map(({ obj }) => obj)),
  );
  /**
   * Makes the constant above reachable for the template.
   */
  readonly parameters = parameters;

  ionViewWillEnter(): void {
    if (!this.medicationDetail.isThere) void this.medicationDetail.refresh();
  }
}
