/*
 * Collects three written answers and keeps the displayed patient in step with the order on the
 * server. The patient is stored at once, by select here or by the editor page, while the texts
 * wait for submit. Where a binding gets no clear answer, lookForPatient asks the order itself, and
 * show is the one way in which a new patientInfo is set. For a doctor neither the list of people
 * nor the event is set up.
 */
import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import type { Id } from '@core/http/server-reply';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { AdviceTextComponent } from '@shared/components/advice-text/advice-text.component';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { type PatientChoice, SelectPatientComponent } from '../../components/select-patient/select-patient.component';
import { UpdatePatientComponent } from '../../components/update-patient/update-patient.component';
import { VideoDoctorServer } from '../../video-doctor.server';
import type { PatientFamily } from '../../video-order';

/** For whom the consultation is, and what about: the patient fills it in, the doctor reads it. */
@Component({
  selector: 'video-questionnaire-page',
  imports: [AppSharedModule, AdviceTextComponent, UpdatePatientComponent],
  templateUrl: './video-questionnaire.page.html',
})
export class VideoQuestionnairePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly videoServer = inject(VideoDoctorServer);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();

  private readonly params = this.appNavCtrl.getParams<'health-management/video-doctor/video-questionnaire'>()!;
  /**
   * A missing role counts as the patient's; a role other than Patient counts as the doctor's.
   */
  readonly isDoctor = (this.params.roleType ?? UserRoleType.Patient) !== UserRoleType.Patient;
  /** The opener's own record, which it loads again on the way back. */
  readonly orderMainDetail = this.params.orderMainDetail;
  patientInfo: PatientFamily = this.orderMainDetail.hmPatientFamilyInfo ?? {};

  /** The latest look at the order. Its answer says nothing once another person has been chosen. */
  private latest?: symbol;

  private readonly patientList = loaded(() => this.videoServer.getPatientFamilyList(), {
    failure: '患者列表加载失败，请重试',
  });

  /**
   * The three texts are what leaving could lose. The patient is not among them, because that
   * choice is stored as soon as it is made.
   */
  constructor() {
    askBeforeLeaving(() => {
      const { symptom, pathogenesis, consultation } = this.orderMainDetail;
      return [symptom, pathogenesis, consultation];
    });
    if (this.isDoctor) return;
    void this.patientList.refresh();
    // UpdatePatientPage publishes this after its binding has succeeded, even when the user went
    // back before the answer and no name was returned.
    whenPublished('videoOrder:update', () => this.lookForPatient());
  }

  async choosePatient(): Promise<void> {
    // Without a list, one more load is tried, and the popover stays shut if that fails too. An
    // empty list is truthy and does open it, so a first person can be added.
    if (!this.patientList.value && !(await this.patientList.renew())) return;
    const options = { cssClass: 'bottomCss', componentProps: { patientList: this.patientList.value } };
    const choice = await this.popoverUtils.openPopover<PatientChoice>(SelectPatientComponent, options);
    // No choice matches no case, and nothing happens.
    switch (choice?.state) {
      case 'select':
        return this.select(choice.patientId, choice.name);
      case 'add':
        return this.edit();
      case 'update':
        return this.edit(choice.patientId);
      case 'del':
        return this.delete(choice.patientId);
    }
  }

  async submit(): Promise<void> {
    // The patient is checked below but not sent, since the order is bound by a request of its own.
    const { id, symptom, pathogenesis, consultation } = this.orderMainDetail;
    const isComplete = this.formChecks.pass([
      [this.patientInfo.name, '请选择患者'],
      [symptom, '请填写主要症状'],
      [pathogenesis, '请填写发病经过'],
      [consultation, '请填写会诊目的'],
    ]);
    if (!isComplete) return;
    const save = () => this.videoServer.saveHmPhoneVideoOrderMain({ id, symptom, pathogenesis, consultation });
    // The test is against undefined because null is a success: an answer without data comes
    // through found as null. A plain truth test would keep the page open after such a save.
    if ((await this.underLoading(save, { success: '提交成功', onlySets: true })) !== undefined)
      this.appNavCtrl.pop(true);
  }

  private async select(patientFamilyId: Id, name: string): Promise<void> {
    const { id } = this.orderMainDetail;
    const bind = () => this.videoServer.updatePVOrderMainPatient({ id, patientFamilyId });
    // The same choice can be sent again without harm.
    const texts = { success: '选择成功', failure: '没有收到答复，请核对患者姓名', onlyReads: true };
    // The new name appears after the server has confirmed it. After a failure the order may be
    // bound to the old or the new person, so it is asked.
    if ((await this.underLoading(bind, texts)) !== undefined) this.show({ name });
    else await this.lookForPatient();
  }

  /** Whoever is saved there is the order's patient from then on. */
  private async edit(patientId?: Id): Promise<void> {
    const orderMainId = this.orderMainDetail.id;
    const address = 'health-management/video-doctor/update-patient';
    const { result } = await this.appNavCtrl.push(address, { orderMainId, patientId });
    // Settles when the editor is left, with the name after a full save and otherwise without one.
    const name = await result;
    if (name) this.show({ name });
    else await this.lookForPatient();
    // The editor may have added or changed somebody, so the old list would be out of date at the
    // next choice.
    await this.patientList.renew();
  }

  private async delete(patientId: Id): Promise<void> {
    const deleted = await this.underLoading(() => this.videoServer.deletePatientFamily(patientId), { onlySets: true });
    // Takes the person out of the loaded list without another request; null counts as success here
    // too.
    if (deleted !== undefined) this.patientList.remove(({ id }) => id === patientId);
  }

  /** The order may be for another person although no answer has said so. Only the one whom the page names is spoken about. */
  private async lookForPatient(): Promise<void> {
    // Each look has a symbol of its own. If a second look starts while the first is under way,
    // latest holds the second, and the first answer is dropped.
    const turn = (this.latest = Symbol());
    const order = await this.untilClosed(this.videoServer.getPVOrderMainDetail(this.orderMainDetail.id));
    // Without an answer or a person on the order the name is emptied, so submit asks for a patient
    // again.
    if (turn === this.latest) this.show(order?.hmPatientFamilyInfo ?? {});
  }

  private show(patient: PatientFamily): void {
    // Makes every look still under way outdated, since its symbol no longer equals latest.
    this.latest = undefined;
    this.patientInfo = patient;
  }
}
