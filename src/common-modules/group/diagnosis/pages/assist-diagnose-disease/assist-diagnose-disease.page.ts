/*
 * Loads the diseases once, narrows them by the search text and hands the confirmed one back to the
 * page that opened this one. The search works on the loaded list and asks the server nothing.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { TreatmentListComponent } from '../../components/treatment-list/treatment-list.component';
import { DiagnosisServer } from '../../diagnosis.server';
import type { Disease } from '../../inquiry';

/** The diseases that the treatment plans know, for the doctor to confirm one. */
@Component({
  selector: 'assist-diagnose-disease-page',
  imports: [AppSharedModule, TreatmentListComponent],
  templateUrl: './assist-diagnose-disease.page.html',
})
export class AssistDiagnoseDiseasePage implements ViewWillEnter {
  readonly server = inject(DiagnosisServer);
  readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);

  readonly patientUserId = this.appNavCtrl.getParams<'group/assist-diagnose-disease'>()?.patientUserId;
  /**
   * An empty list becomes null, so it counts as no value and is asked for again at the next entry.
   */
  readonly diseases = loaded(() =>
    this.server.treatmentDiseaseList().pipe(map(({ data }) => (data?.length ? data : null))),
  );
  searchText = '';

  get found(): Disease[] {
    // Spaces alone count as no search: the text is then empty, which is part of any name, so all
    // named diseases show.
    const text = this.searchText.trim() && this.searchText.toLowerCase();
    return this.diseases.value?.filter(({ diseaseName }) => diseaseName?.toLowerCase().includes(text)) ?? [];
  }

  ionViewWillEnter(): void {
    // Coming back from an explanation keeps the list that is already there.
    if (!this.diseases.value) void this.diseases.refresh();
  }

  explain(disease: KeywordLinkItem): void {
    this.knowledgePages.open(disease, 'group/assist-diagnose-disease');
  }

  confirmed(disease: Disease): void {
    this.appNavCtrl.pop(disease);
  }
}
