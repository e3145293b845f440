import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { tellFailure } from '@core/overlays/tell-failure';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ConversationInquiry } from '@shared/conversation/conversation';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { firstValueFrom, map } from 'rxjs';
import { DiseaseChipComponent } from '../../components/disease-chip/disease-chip.component';
import { AssistedDiagnosis, type DiagnosedDisease, choose, chosenOf } from '../../diagnosed-disease';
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
  readonly events = inject(AppEvents);
  readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly tellFailure = tellFailure();

  private readonly patientUserId = this.appNavCtrl.getParams<{ item?: ConversationInquiry }>()?.item?.patientUserId;
  readonly choose = choose;
  readonly diagnosis = loaded(() =>
    this.server
      .diagnosisByLeboratory({ patientUserId: this.patientUserId! })
      .pipe(map(({ data }) => data && new AssistedDiagnosis(data))),
  );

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
    const list = this.diagnosis.value?.result.list;
    if (!list?.adviseReportDetail?.length && !list?.summaryA1Content) {
      this.appNavCtrl.pop();
      return;
    }
    void this.alertUtils.showAlert({
      header: '提示',
      message: '您是否要应用当前的智能辅助诊断的方案？',
      buttons: [
        { text: '取消', handler: () => this.appNavCtrl.pop() },
        { text: '确定', handler: () => this.apply() },
      ],
    });
  }

  apply(): void {
    const { disease, tumor, hepatitis, result } = this.diagnosis.value!;
    try {
      const chosen = { disease: chosenOf(disease), tumor: chosenOf(tumor), hepatitis: chosenOf(hepatitis) };
      if (chosen.disease) void this.confirm(chosen.disease);
      if (chosen.tumor) this.events.publish('tumor:changed', { tumor: chosen.tumor });
      if (chosen.hepatitis) this.events.publish('hepatitis:changed', { hepatitis: chosen.hepatitis });
      const adviseReportDetail = result.list?.adviseReportDetail ?? undefined;
      this.events.publish('adviseReportDetail:changed', { adviseReportDetail });
    } catch (error) {
      console.error(error);
      void this.toastUtils.showToast('添加失败');
      return;
    }
    this.appNavCtrl.pop();
  }

  /** The page is closed by the time the server answers, and the doctor may have turned to another patient. */
  private async confirm(disease: DiagnosedDisease): Promise<void> {
    const patientUserId = this.patientUserId!;
    try {
      await firstValueFrom(this.server.doctorDiagnosis({ diseaseId: disease.id, patientUserId }));
      this.events.publish('disease:changed', { disease, patientUserId });
    } catch (error) {
      this.tellFailure(error);
    }
  }
}
