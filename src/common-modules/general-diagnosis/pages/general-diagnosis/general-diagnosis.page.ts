/*
 * Shows disease types and the diseases of the selected one, and opens the symptom page for a
 * disease. Loading the types selects the first of them, and each new selection loads its diseases,
 * so one entry can start two requests in a row.
 */
import { Component, inject } from '@angular/core';
import type { MedicationDisease } from '@common-modules/self-medication/self-medication.server';
import { AppNavController } from '@core/navigation/app-nav-controller';
import bandage from '@icons/bandage.svg';
import medkit from '@icons/medkit.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { GeneralDiagnosisServer } from '../../general-diagnosis.server';

/** Has a disease chosen by its type. */
@Component({
  selector: 'general-diagnosis-page',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './general-diagnosis.page.html',
  styleUrl: './general-diagnosis.page.css',
})
export class GeneralDiagnosisPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly diagnosisServer = inject(GeneralDiagnosisServer);
  readonly icons = { bandage, medkit };

  selected?: MedicationDisease;
  /**
   * An empty list has no first type, so nothing is selected and no diseases are asked for.
   */
  readonly typeList = loaded(() =>
    this.diagnosisServer.findDiseaseTypeList().pipe(tap(([first]) => first && this.select(first))),
  );
  /**
   * Reads the selection when it runs, not when it is set up, so it must not run before select has
   * stored a type.
   */
  readonly items = loaded(() => this.diagnosisServer.findDiseaseList({ medicationDiseaseId: this.selected!.id }));

  ionViewWillEnter(): void {
    if (!this.typeList.isThere) void this.typeList.refresh();
  }

  /** The former type's diseases stay until these have come, and go when they do not. */
  select(type: MedicationDisease): void {
    // Compares the records themselves: tapping the selected type again sends no second request.
    if (type === this.selected) return;
    // Has to come before the renewal, which takes the type's id from here.
    this.selected = type;
    void this.items.renew({ overlay: false });
  }

  openSymptoms(item: MedicationDisease): void {
    void this.appNavCtrl.push('general-diagnosis/general-diagnosis-info', { item });
  }

  /**
   * Opens the symptom page without a disease; it then asks for no symptoms.
   */
  openEmptySymptoms(): void {
    void this.appNavCtrl.push('general-diagnosis/general-diagnosis-info');
  }
}
