import { Component, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { orElse } from '@core/http/or-else';
import { RequestFailure } from '@core/http/server-reply';
import { unlessRefused } from '@core/http/unless-refused';
import { wayBack } from '@core/navigation/way-back';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { inDayOrder } from '@shared/health-record/dosing';
import { type TreatmentItem, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import { TreatmentType } from '@shared/health-record/treatment-types';
import { type Observable, catchError, forkJoin, map, of, switchMap, tap } from 'rxjs';
import { EntryEditorPage } from '../../../../entry-pages/entry-editor.page';
import { TreatmentItemUpdateComponent } from '../../components/treatment-item-update/treatment-item-update.component';
import { begunMedicines, dosesAtOnce, dosesBefore, endDosesBefore } from '../../doses-before';
import { missingReminder } from '../../missing-reminder';
import { chooseDrug, datedPlan, isDrug, dosesTwice, isUntouched, newDrugItem, planChecks } from '../../treatment-plan';

interface PlanForm {
  /** Kept as it is on file. */
  name: string;
  recTreatmentList: TreatmentItem[];
}

const withEnd = (item: TreatmentItem): TreatmentItem => ({ ...item, endTimeStr: item.endTimeStr ?? '' });

/** Writes a treatment plan. */
@Component({
  selector: 'treatment-update-page',
  imports: [AppSharedModule, TreatmentItemUpdateComponent],
  templateUrl: './treatment-update.page.html',
})
export class TreatmentUpdatePage extends EntryEditorPage<PlanForm> {
  readonly serverApis = inject(TreatmentServerApis);
  private readonly calendar = inject(CalendarUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();
  private readonly actionSheetUtils = inject(ActionSheetUtils);

  /** An immunization program is a plan of medicines alone. */
  readonly isImmunizationProgram: boolean = false;
  protected readonly medicinePage:
    | 'health-record/treatment/treatment-medicine-select'
    | 'health-record/treatment/immunization-program-medicine-category' =
    'health-record/treatment/treatment-medicine-select';
  readonly entry = this.entryForm(
    { name: '', recTreatmentList: [newDrugItem()] },
    // What is said beside a medicine would push the form down under the finger, were it to come later.
    (id) =>
      forkJoin([this.serverApis.getTreatmentDetail(id), this.missingReminder?.isKnown ?? of(null)]).pipe(
        // An open end may be missing, and is sent as an empty text.
        map(([plan]) => plan && { ...plan, recTreatmentList: plan.recTreatmentList?.map(withEnd) }),
      ),
    ({ recTreatmentList }) => recTreatmentList.map(({ drugName, content }) => [drugName, content]),
  );

  /** What a doctor writes down rings on the patient's phone. */
  readonly missingReminder = this.isOwner ? missingReminder() : undefined;

  constructor() {
    super();
    this.setWayBack();
  }

  protected setWayBack(): void {
    wayBack(() => this.pageBack());
  }

  get recTreatmentList(): TreatmentItem[] {
    return this.form.recTreatmentList;
  }

  async addRecTreatment(): Promise<void> {
    const type = await this.actionSheetUtils.choose('请选择治疗类型', [
      { text: '药物治疗', value: TreatmentType.Drug },
      { text: '非药物治疗', value: TreatmentType.NonDrug },
    ]);
    if (type === TreatmentType.Drug) this.recTreatmentList.push({ ...newDrugItem(), doseUnit: 'mg' });
    if (type === TreatmentType.NonDrug) this.recTreatmentList.push({ ...newDrugItem(), type, content: '' });
  }

  async chooseMedicine(item: TreatmentItem): Promise<void> {
    const { result } = await this.appNavCtrl.push(this.medicinePage);
    const chosen = await result;
    if (chosen) chooseDrug(item, chosen.medicine);
  }

  removeRecTreatment(item: TreatmentItem): void {
    this.recTreatmentList.splice(this.recTreatmentList.indexOf(item), 1);
  }

  changeRecTreatmentType(item: TreatmentItem): void {
    if (isDrug(item)) {
      item.type = TreatmentType.NonDrug;
      for (const field of ['dose', 'doseUnit', 'drugId', 'drugName', 'frequencyType'] as const) delete item[field];
    } else {
      item.type = TreatmentType.Drug;
      item.doseUnit = '';
    }
  }

  async saveForm(): Promise<void> {
    if (!this.formChecks.pass(planChecks(this.recTreatmentList))) return;
    const twice = dosesTwice(this.recTreatmentList);
    if (
      twice &&
      !(await this.alertUtils.confirm({ message: `${twice}用药时间相同，仍要保存吗？`, okText: '仍要保存' }))
    )
      return;
    const former = this.entry.stored.value?.recTreatmentList ?? [];
    const atOnce = dosesAtOnce(this.recTreatmentList);
    const message = `${atOnce}将同时服用。已停用的剂量，请先填写结束时间。`;
    const okText = '都要服用';
    if (atOnce && atOnce !== dosesAtOnce(former) && !(await this.alertUtils.confirm({ message, okText }))) return;
    const begun = begunMedicines(this.recTreatmentList, former);
    if (!begun.size) return this.send();

    const look = () =>
      dosesBefore(this.serverApis, this.healthRecordUserId, begun, this.id).pipe(orElse({ plans: [], text: '' }));
    const before = await this.underLoading(look, { message: '保存中...', onlyReads: true });
    if (!before?.plans.length) return before && this.send();
    const end = () => endDosesBefore(this.serverApis, this.healthRecordUserId, begun, before);
    await this.alertUtils.showAlert({
      message: `其他方案中还在服用${before.text}。新剂量开始后，原来的剂量是否停用？`,
      buttons: [
        { text: '停用原剂量', handler: () => void this.send(end) },
        { text: '两种剂量都服用', handler: () => void this.send() },
        { text: '返回修改', role: 'cancel' },
      ],
    });
  }

  /** Saves the plan, then ends the doses that it takes the place of: the other way round, none might be left. */
  private send(endOthers?: () => Observable<unknown>): Promise<void> {
    // As they will be on file: where only the answer is lost, the next save must not take that for somebody else's change.
    for (const item of this.recTreatmentList) item.detailTreatmentArray &&= inDayOrder(item.detailTreatmentArray);
    return this.save((plan) => {
      const { isImmunizationProgram: immunizationProgram } = this;
      const sent = { ...plan, immunizationProgram, ...datedPlan(this.recTreatmentList) };
      const saved = this.serverApis.updateTreatment(sent);
      const warnUnanswered = (error: unknown) => {
        // Once the failure is told: that gives way to what opens later, and would lie over this for as long as it takes to read.
        if (RequestFailure.of(error).isUnanswered) setTimeout(() => void this.warn('新方案可能已保存'));
      };
      const replaced = endOthers
        ? saved.pipe(
            tap({ error: warnUnanswered }),
            switchMap(() => endOthers().pipe(catchError(() => this.warn('新方案已保存')))),
          )
        : saved;
      // Also when the user has left by then, or no answer comes: the phone would go on reminding of the doses before.
      return replaced.pipe(unlessRefused(() => this.updateCalendar()));
    });
  }

  /** The plan itself is saved, or may be: both doses would go on, and ring. */
  private async warn(saved: string): Promise<void> {
    const message = `${saved}，但原来的剂量可能没有停用。请查看原来的方案，以免重复用药。`;
    await this.alertUtils.showAlert({ message });
  }

  /** Leaves the page, but not a new plan without a question. */
  async pageBack(): Promise<void> {
    if (this.id || !this.canSave || isUntouched(this.recTreatmentList)) {
      this.appNavCtrl.pop();
      return;
    }
    await this.alertUtils.showAlert({
      header: undefined,
      message: '是否保存填写的治疗方案?',
      buttons: [
        { text: '不保存', handler: () => this.appNavCtrl.pop() },
        { text: '保存', handler: () => void this.saveForm() },
      ],
    });
  }

  updateCalendar(): void {
    this.calendar.initMedicineReminderCalendar();
  }
}
