/*
 * Lets the user tick the symptoms of a disease and give each a degree, then hands the ticked ones
 * to the list of drugs. Ticks and degrees are written into the loaded records themselves, so
 * symptomList is both the server's answer and the state of the form.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { ServerResponseComponent } from '../../components/server-response/server-response.component';
import { SelfMedicationServer, type Symptom } from '../../self-medication.server';

/**
 * Both fields are the page's own additions and are absent until the user has touched the symptom.
 */
export interface TickedSymptom extends Symptom {
  active?: boolean;
  /** 0 mild, 1 severe. Stays when the symptom is unticked. */
  degree?: number;
}

/** The symptoms of a disease, to tick and to weigh. */
@Component({
  selector: 'disease-symptoms-page',
  imports: [AppSharedModule, ServerResponseComponent],
  templateUrl: './disease-symptoms.page.html',
  styleUrl: './disease-symptoms.page.css',
})
export class DiseaseSymptomsPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);
  private readonly toastUtils = inject(ToastUtils);

  /** The disease. */
  readonly params = this.appNavCtrl.getParams<'self-medication/disease-symptoms'>();
  readonly symptomList = loaded<TickedSymptom[]>(() =>
    this.selfMedicationServer.findSymptomList(this.params?.diseaseId),
  );
  /**
   * The position in this list is the degree: 0 for the first, 1 for the second.
   */
  readonly degrees = ['轻度', '重度'];

  ionViewWillEnter(): void {
    // Loading anew would replace the records and with them the ticks, so a list that is there is
    // kept on the way back.
    if (!this.symptomList.isThere) void this.symptomList.refresh();
  }

  navToMedicationList(): void {
    // A list that has not come counts as empty, so the user can go on without symptoms.
    const symptoms = (this.symptomList.value ?? []).filter(({ active }) => active);
    // Tests the type and not the truth of the degree, since 0 is a valid one. Unticked symptoms
    // are already filtered out and need none.
    if (symptoms.some(({ degree }) => typeof degree !== 'number')) {
      void this.toastUtils.showToast('请完整勾选已选症状的对应程度');
      return;
    }
    void this.appNavCtrl.push('self-medication/medication-list', { symptoms });
  }
}
