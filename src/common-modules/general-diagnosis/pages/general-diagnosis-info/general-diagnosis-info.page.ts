/*
 * Loads the symptoms of the disease handed over, lets the user weigh each one and passes the
 * weighed ones on to the drug page. The weights live in the loaded records themselves: weigh
 * changes them in place and diagnose reads them from the same list.
 */
import { Component, inject } from '@angular/core';
import type { Symptom } from '@common-modules/self-medication/self-medication.server';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GeneralDiagnosisServer } from '../../general-diagnosis.server';

interface WeighedSymptom extends Symptom {
  /** -1 none, 0 present, 1 severe. */
  selected: number;
}

/** How strongly each symptom of a disease applies. */
@Component({
  selector: 'general-diagnosis-info-page',
  imports: [AppSharedModule],
  templateUrl: './general-diagnosis-info.page.html',
  styleUrl: './general-diagnosis-info.page.css',
})
export class GeneralDiagnosisInfoPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly diagnosisServer = inject(GeneralDiagnosisServer);

  readonly item = this.appNavCtrl.getParams<'general-diagnosis/general-diagnosis-info'>()?.item;
  readonly symptomList = loaded(() =>
    this.diagnosisServer
      .findSymptomList({ medicationDiseaseId: this.item!.id })
      .pipe(map((symptoms) => symptoms.map((symptom): WeighedSymptom => ({ ...symptom, selected: -1 })))),
  );
  /** The one tapped last. */
  currentSymptom?: WeighedSymptom;

  ionViewWillEnter(): void {
    // Loading again would set every weight back to -1, so a list that is there is kept when the
    // user returns from the drugs.
    if (this.item && !this.symptomList.isThere) void this.symptomList.refresh();
  }

  weigh(symptom: WeighedSymptom): void {
    // Goes round in a circle: -1 becomes 0, 0 becomes 1, and 1 becomes -1 again.
    symptom.selected = symptom.selected === 1 ? -1 : symptom.selected + 1;
    // A symptom taken back to none is no longer the current one, even if others are still weighed.
    this.currentSymptom = symptom.selected === -1 ? undefined : symptom;
  }

  diagnose(): void {
    // Compares with -1 because 0 is a real degree that a test for truth would drop. Weights of -1,
    // 0 and 1 leave two entries, with degrees 0 and 1. Before the symptoms have loaded, the list
    // is empty.
    const symptomList = (this.symptomList.value ?? [])
      .filter(({ selected }) => selected > -1)
      .map(({ id: symptomId, selected: degree }) => ({ symptomId, degree }));
    void this.appNavCtrl.push('general-diagnosis/general-diagnosis-drug', { symptomList });
  }
}
