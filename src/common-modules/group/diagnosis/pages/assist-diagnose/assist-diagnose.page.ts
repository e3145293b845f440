/*
 * Loads what the server concludes from the lab values and keeps it, together with the doctor's
 * choice, in one AssistedDiagnosis. Going back leads through leave(), which asks first if there is
 * something to apply. apply() has the server record the chosen disease, and then pops the result
 * for the opener. Leaving without applying pops nothing, so the opener can tell the two apart.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { DiseaseChipComponent } from '../../components/disease-chip/disease-chip.component';
import { AssistedDiagnosis, type DiagnosedDisease, chooseDisease, chosenDisease } from '../../diagnosed-disease';
import { DiagnosisServer } from '../../diagnosis.server';

/** What the patient’s lab values suggest, for the doctor to pick from. */
@Component({
  selector: 'assist-diagnose-page',
  imports: [AppSharedModule, DiseaseChipComponent],
  templateUrl: './assist-diagnose.page.html',
  styleUrl: './assist-diagnose.page.css',
})
export class AssistDiagnosePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(DiagnosisServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'group/assist-diagnose'>();
  private readonly patientUserId = this.params?.item?.patientUserId;
  readonly choose = chooseDisease;
  readonly nothingFound = 'Harbix暂未检测到您的患者患有疾病，请提醒患者完善健康信息';
  readonly diagnosis = loaded(() =>
    this.server
      .diagnosisByLeboratory({ patientUserId: this.patientUserId! })
      .pipe(map(({ data }) => data && new AssistedDiagnosis(data))),
  );

  constructor() {
    wayBack(() => this.leave());
  }

  ionViewWillEnter(): void {
    // What the doctor has chosen stays while they read about a disease.
    if (this.patientUserId && !this.diagnosis.value) void this.diagnosis.refresh();
  }

  explain({ id, name }: DiagnosedDisease): void {
    this.knowledgePages.open({ show_id: id, show_msg: name, type: 'tDisease' }, 'group/assist-diagnose');
  }

  feedback(): void {
    void this.appNavCtrl.push('feedback', { title: 'assistDiagnose' });
  }

  leave(): void {
    // Before the reply is there, isApplicable is undefined and the page closes without a question.
    const { isApplicable, advised, result } = this.diagnosis.value ?? {};
    // Being applicable is not enough: there must also be advised reports or a first summary to
    // take over.
    if (!isApplicable || !(advised?.length || result?.list?.summaryA1Content)) {
      this.appNavCtrl.pop();
      return;
    }
    void this.alertUtils.showAlert({
      header: '提示',
      message: '您是否要应用当前的智能辅助诊断的方案？',
      buttons: [
        { text: '取消', handler: () => this.appNavCtrl.pop() },
        { text: '确定', handler: () => void this.apply() },
      ],
    });
  }

  async apply(): Promise<void> {
    // Needs a loaded diagnosis; leave() gets here only after it has found one.
    const suggested = this.diagnosis.value!;
    const disease = chosenDisease(suggested.disease);
    // The disease may be missing here, but the request is built only when confirm runs, which the
    // next line allows only with a disease.
    const confirm = () => this.server.doctorDiagnosis({ diseaseId: disease!.id, patientUserId: this.patientUserId! });
    // If the request does not succeed, the page stays open with the choice, and the opener gets
    // nothing. Without a chosen disease, as with advice alone, there is nothing to confirm and the
    // page closes at once.
    if (disease && !(await this.underLoading(confirm, { onlySets: true }))) return;
    // What the opener already had goes into applied(), so the result is made with regard to it.
    this.appNavCtrl.pop(suggested.applied(this.params?.disease));
  }
}
