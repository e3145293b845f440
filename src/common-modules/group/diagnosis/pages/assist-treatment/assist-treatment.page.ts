/*
 * Walks through a treatment plan with one page for each step. The first page asks the server for
 * the step under way, the later ones are handed theirs. goOn() decides by the kind of step whether
 * to finish, to send the chosen drugs or to fetch the next step, and open() pushes the following
 * page. The drugs travel along in one map that all these pages share, so that finish() can give
 * the opener the last step together with the drugs chosen before it.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { type Id, type ServerReply, required } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ConversationInquiry } from '@shared/conversation/conversation';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import {
  AssistTreatmentListComponent,
  type TreatmentTap,
} from '../../components/assist-treatment-list/assist-treatment-list.component';
import { DiagnosisServer } from '../../diagnosis.server';
import {
  type ChosenDrugs,
  type TreatmentMode,
  type TreatmentPlan,
  type TreatmentStep,
  type TreatmentStepRequest,
  type WayOn,
  isLast,
  modeChoices,
  wayOn,
  withOnlyDrugs,
} from '../../treatment-step';

export interface TreatmentStepParams {
  /** At the first step. */
  item?: ConversationInquiry;
  /** At the later ones. */
  data?: TreatmentStep;
  patientUserId?: Id;
  /** Kept by who gets the plan. */
  chosenDrugs?: ChosenDrugs;
  /** Who gets the plan, below "group/". */
  backPage: string;
}

/** One step of a patient’s treatment plan; the next one opens above it. The server knows how far the patient has come. */
@Component({
  selector: 'assist-treatment-page',
  imports: [AppSharedModule, AssistTreatmentListComponent],
  templateUrl: './assist-treatment.page.html',
})
export class AssistTreatmentPage implements ViewWillEnter {
  readonly route = inject(ActivatedRoute);
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(DiagnosisServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly underLoading = underLoading();

  /**
   * Opened without parameters, the page still has somewhere to hand its plan: "group/inquiry".
   */
  private readonly params: TreatmentStepParams = this.appNavCtrl.getParams<`group/assist-treatment/${string}`>() ?? {
    backPage: 'inquiry',
  };
  /**
   * Gives each step an address of its own: from 1 the next page opens as 2. It does not tell the
   * server anything.
   */
  private readonly pageSequence = Number(this.route.snapshot.paramMap.get('pageSequence'));
  /**
   * The map is passed on as the same object, not copied. If the opener keeps it, a plan that is
   * taken up again midway still finds its drugs.
   */
  private readonly chosenDrugs: ChosenDrugs = this.params.chosenDrugs ?? new Map();
  readonly patientUserId = this.params.item?.patientUserId ?? this.params.patientUserId;
  readonly isFirst = !this.params.data;
  readonly step = loaded(
    () =>
      this.server
        .underwayStep({ patientUserId: this.patientUserId! })
        .pipe(map(({ data }) => data && withOnlyDrugs(data))),
    { given: this.params.data },
  );

  constructor() {
    // The server goes back together with the doctor.
    if (!this.isFirst) wayBack(() => this.goBack());
  }

  ionViewWillEnter(): void {
    if (this.patientUserId && !this.step.value) void this.step.refresh();
  }

  /**
   * A step can satisfy this and canGoOn together: one with a treatmentList, but without selectList
   * or indexArray, that is not the last.
   */
  get canFinish(): boolean {
    const step = this.step.value;
    return !!step && (!!step.indexArray || !!step.treatmentList || isLast(step));
  }

  /**
   * With a selectList the way on is a tap on one of its branches, which names the id to go to.
   */
  get canGoOn(): boolean {
    const step = this.step.value;
    return !!step && !step.selectList && !step.indexArray && !isLast(step);
  }

  tapped(tap: TreatmentTap): void {
    if (tap.name === 'selectListSelected') void this.goOn(tap.item.id);
    else if (tap.name === 'dataListSelected') void this.chooseDrug(tap.item);
    else this.knowledgePages.open(tap.item, `group/assist-treatment/${this.pageSequence}`);
  }

  /** With a branch, to where that leads. */
  async goOn(branchId?: Id): Promise<void> {
    const step = this.step.value!;
    // A tapped branch takes the place of the step's own id: at step 12, branch 15 sends 15, and
    // without a branch 12 is sent.
    const request = { treatmentMainId: branchId ?? step.treatmentMainId, patientUserId: this.patientUserId! };
    // Where the doctor has to be asked, the answer replaces this value. If it stays undefined,
    // none of the ways below is taken and the page remains as it is.
    let way: WayOn | undefined = wayOn(step);
    if (way === 'askAboutPlan') {
      way = await this.ask('用当前治疗方案提醒患者', { text: '进行下一阶段', value: 'next' });
    } else if (way === 'askAboutIndexes') {
      way = await this.ask('请患者补充以上指标', { text: '填写完药物并进行下一阶段', value: 'sendModes' });
    }
    if (way === 'finish') this.finish();
    else if (way === 'sendModes') await this.sendModes(step, request);
    else if (way === 'next') {
      await this.open(() => this.server.nextStep(request));
    }
  }

  async goBack(): Promise<void> {
    const query = { patientUserId: this.patientUserId! };
    // The server is reset first, and the page closes only once that has worked. Otherwise the
    // doctor would see an earlier step than the server has.
    if (await this.underLoading(() => this.server.resetBackTreatment(query))) this.appNavCtrl.pop();
  }

  finish(): void {
    this.exit({ step: this.step.value!, modes: this.modes });
  }

  /** Past the earlier steps. Without a plan, the opener keeps the one that it has. */
  exit(plan?: TreatmentPlan): void {
    // Goes straight to the page that gets the plan, so the step pages in between do not run
    // goBack() and the server is not reset.
    this.appNavCtrl.back(`group/${this.params.backPage}`, plan);
  }

  private async ask<V>(finish: string, goOn: { text: string; value: V }) {
    const choices = [{ text: finish, value: 'finish' as const, role: 'destructive' as const }, goOn];
    return this.actionSheetUtils.choose<'finish' | V>('请选择下列辅助治疗的步骤', choices, 'Cancel');
  }

  private async sendModes(step: TreatmentStep, request: TreatmentStepRequest): Promise<void> {
    // Without a usable choice nothing is sent; the doctor is told the step's own hint or, if it
    // has none, to choose a drug.
    const modeList = modeChoices(step);
    if (!modeList) {
      void this.toastUtils.showToast(step.manual || '请选择药物');
      return;
    }
    // Passes this step's own dataList, with the drugs just chosen, in place of those carried over
    // from earlier steps.
    await this.open(() => this.server.treatmentStep({ ...request, modeList }), step.dataList);
  }

  private get modes(): TreatmentMode[] | undefined {
    // Ids may be numbers or texts, so the key is made a text both here and in open().
    return this.chosenDrugs.get(String(this.step.value?.treatmentMainId));
  }

  /**
   * By default the drugs of the present step move on to the next. If step 12 sends its modes and
   * leads to 13, they are stored under "13"; going on from there to 14 stores them under "14" too.
   */
  private async open(load: () => Observable<ServerReply<TreatmentStep>>, modes = this.modes): Promise<void> {
    const texts = { message: '正在加载中，请稍候...' };
    const data = await this.underLoading(() => load().pipe(map((reply) => required(reply.data))), texts);
    // After a failed request neither the map nor the navigation has been touched, so the doctor
    // can try again.
    if (!data) return;
    const { patientUserId, chosenDrugs } = this;
    const { backPage } = this.params;
    // Also written when there are no modes, which clears what an earlier pass may have left under
    // this id.
    chosenDrugs.set(String(data.treatmentMainId), modes);
    const params: TreatmentStepParams = { data: withOnlyDrugs(data), patientUserId, chosenDrugs, backPage };
    void this.appNavCtrl.push(`group/assist-treatment/${this.pageSequence + 1}`, params);
  }

  private async chooseDrug(mode: TreatmentMode): Promise<void> {
    const params = { items: mode.drugList };
    const { result } = await this.appNavCtrl.push('group/assist-treatment-select', params);
    const drug = await result;
    // The choice is written onto the mode itself, where modeChoices() finds it. Closing the list
    // without a pick keeps the former drug.
    if (drug) mode.drug = drug;
  }
}
