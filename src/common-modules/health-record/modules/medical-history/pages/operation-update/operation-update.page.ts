/*
 * Edits an operation, or takes down a new one. The server knows the doctors as one text with a
 * name to a line, while the form holds a list with a field for each name; loading splits the text
 * and saving joins it again. The base class keeps the form and sends it through the function given
 * to it.
 */
import { Component, inject } from '@angular/core';
import { coverLatestTap } from '@core/overlays/second-tap';
import removeCircle from '@icons/remove-circle-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { FamilyRelationPickerModule } from '@shared/components/family-relation-picker/family-relation-picker.module';
import { FormChecks } from '@shared/forms/form-checks';
import { MedicalHistoryServerApis, type OperationRecord } from '@shared/health-record/server/medical-history.server';
import { map } from 'rxjs';
import { EntryEditorPage, type SentEntry } from '../../../../entry-pages/entry-editor.page';
import * as choices from '../../operation-choices';

/**
 * The stored text of the doctors is taken out of the type, so that the list is the one place where
 * they are edited.
 */
type OperationForm = Required<Omit<OperationRecord, 'id' | 'operationDoc'>> & { operationDoctors: string[] };

/** Writes down an operation, with all about the graft where it was a kidney transplantation. */
@Component({
  selector: 'operation-update-page',
  imports: [AppSharedModule, FamilyRelationPickerModule],
  templateUrl: './operation-update.page.html',
})
export class OperationUpdatePage extends EntryEditorPage<OperationForm> {
  private readonly server = inject(MedicalHistoryServerApis);
  private readonly formChecks = inject(FormChecks);

  readonly removeCircle = removeCircle;
  /**
   * A template reaches only members of its class, so the whole module of choices is made one.
   */
  readonly choices = choices;
  readonly today = new Date();
  /** What belongs to another type or donor is hidden, and stays as it was entered. */
  readonly entry = this.entryForm(
    {
      operationName: '',
      operationDateStr: '',
      hospital: '',
      operationTypeId: 0,
      operationDoctors: [''],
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
    },
    (id) =>
      this.server
        .getOperationDetail(id)
        .pipe(map((operation) => operation && { ...operation, operationDoctors: operation.operationDoc?.split('\n') })),
    ({ hospital }) => hospital,
  );

  /**
   * Adds an empty field, to be filled in by the user. The list is changed in place.
   */
  addDocName(): void {
    this.form.operationDoctors.push('');
  }

  removeDoc(index: number): void {
    this.form.operationDoctors.splice(index, 1);
    // The next one takes over its place, and its cross.
    coverLatestTap();
  }

  /**
   * The first wait is for the page to be started, the second for what it gives back. If it gives
   * no name, the hospital stays as it was.
   */
  async hospitalSelect(): Promise<void> {
    const { result } = await this.appNavCtrl.startModule('health-record/hospital-select');
    const chosen = await result;
    if (chosen?.name) this.form.hospital = chosen.name;
  }

  navToImmunizationProgram() {
    return this.openRecordPage('health-record/treatment/immunization-program-list');
  }

  async saveForm(): Promise<void> {
    // The type is a number that starts at 0, which stands for no choice, since the codes begin at
    // 1.
    const { operationName, operationDateStr, operationTypeId } = this.form;
    const isComplete = this.formChecks.pass([
      [operationName, '请选择手术名称！'],
      [operationDateStr, '请选择手术时间！'],
      [operationTypeId, '请选择手术类型！'],
    ]);
    if (!isComplete) return;
    // Turns ['A', 'B'] into 'A\nB' and leaves the list itself out of what is sent. The joined text
    // is set after the other fields, so it wins over an operationDoc that came along with them.
    const send = ({ operationDoctors, ...operation }: SentEntry<OperationForm>) =>
      this.server.updateOperation({ ...operation, operationDoc: operationDoctors.join('\n') });
    await this.save(send, { success: '保存成功!' });
  }
}
