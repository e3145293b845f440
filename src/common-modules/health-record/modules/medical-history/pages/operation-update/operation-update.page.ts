import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import removeCircle from '@icons/remove-circle-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { FamilyRelationPickerModule } from '@shared/components/family-relation-picker/family-relation-picker.module';
import { FormChecks } from '@shared/forms/form-checks';
import { MedicalHistoryServerApis, type OperationRecord } from '@shared/health-record/server/medical-history.server';
import { tap } from 'rxjs';
import { EntryEditorPage } from '../../../../entry-pages/entry-editor.page';
import type { ChosenHospital } from '../../../../pages/hospital-select/hospital-select.page';
import * as choices from '../../operation-choices';

/** Writes down an operation, with all about the graft where it was a kidney transplantation. */
@Component({
  selector: 'operation-update-page',
  imports: [AppSharedModule, FamilyRelationPickerModule],
  templateUrl: './operation-update.page.html',
})
export class OperationUpdatePage extends EntryEditorPage<Required<Omit<OperationRecord, 'id'>>> {
  private readonly server = inject(MedicalHistoryServerApis);
  private readonly formChecks = inject(FormChecks);

  readonly removeCircle = removeCircle;
  readonly choices = choices;
  readonly today = new Date();
  /** What belongs to another type or donor is hidden, and stays as it was entered. */
  readonly form = {
    operationName: '',
    operationDateStr: '',
    hospital: '',
    operationTypeId: 0,
    operationDoc: '',
    operationResult: '',
    diagnosis: '',
    antibody: '',
    rejectionFlag: 0,
    infectionSituation: '',
    doctors: '',
    diseaseYears: '',
    dialysisYears: '',
    organSourcesId: 0,
    organSourcesRelationship: '',
    organSourcesRelatives: '',
    transplantId: 0,
  };
  /** The doctors' names, in place of the form's one text. */
  operationDoctors = [''];

  protected load(id: Id) {
    const takeDoctors = (operation: OperationRecord | null) =>
      (this.operationDoctors = (operation?.operationDoc ?? '').split('\n'));
    return this.server.getOperationDetail(id).pipe(tap(takeDoctors));
  }

  addDocName(): void {
    this.operationDoctors.push('');
  }

  removeDoc(index: number): void {
    this.operationDoctors.splice(index, 1);
  }

  async hospitalSelect(): Promise<void> {
    const { result } = await this.appNavCtrl.startModule<ChosenHospital>('health-record/hospital-select');
    const chosen = await result;
    if (chosen?.name) this.form.hospital = chosen.name;
  }

  navToImmunizationProgram() {
    return this.openRecordPage('health-record/treatment/immunization-program-list');
  }

  async saveForm(): Promise<void> {
    const { operationName, operationDateStr, operationTypeId } = this.form;
    const isComplete = this.formChecks.pass([
      [operationName, '请选择手术名称！'],
      [operationDateStr, '请选择手术时间！'],
      [operationTypeId, '请选择手术类型！'],
    ]);
    if (!isComplete) return;
    const operationDoc = this.operationDoctors.join('\n');
    await this.save((operation) => this.server.updateOperation({ ...operation, operationDoc }), {
      success: '保存成功!',
    });
  }
}
