/*
 * Loads the matching drugs once for the symptoms handed over by the previous page, and keeps them
 * when the page is entered again.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GeneralDiagnosisServer } from '../../general-diagnosis.server';

/** The twenty drugs that match the symptoms best. */
@Component({
  selector: 'general-diagnosis-drug-page',
  imports: [AppSharedModule],
  templateUrl: './general-diagnosis-drug.page.html',
  styleUrl: './general-diagnosis-drug.page.css',
})
export class GeneralDiagnosisDrugPage implements ViewWillEnter {
  private readonly diagnosisServer = inject(GeneralDiagnosisServer);
  readonly symptomList = inject(AppNavController).getParams<'general-diagnosis/general-diagnosis-drug'>()?.symptomList;

  /**
   * An empty list becomes null, so that a search without a match yields no value. The assertion on
   * symptomList holds because ionViewWillEnter refreshes only when there is one.
   */
  readonly items = loaded(() =>
    this.diagnosisServer
      .findCorrespondDrugByMap({ pageSize: 20, pageNum: 1, symptomList: this.symptomList! })
      .pipe(map((drugs) => (drugs.length ? drugs : null))),
  );

  ionViewWillEnter(): void {
    // Only a missing parameter stops the request. An empty array is truthy, so a diagnosis without
    // any symptom is still sent.
    if (this.symptomList && !this.items.isThere) void this.items.refresh();
  }
}
