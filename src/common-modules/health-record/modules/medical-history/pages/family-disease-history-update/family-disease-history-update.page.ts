/*
 * Edits a disease of a relative, or takes down a new one. The base class keeps the form and saves
 * it; this class supplies the empty fields, the request that loads an entry and the one that sends
 * it, and holds back a form that isn't complete.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { FamilyRelationPickerModule } from '@shared/components/family-relation-picker/family-relation-picker.module';
import { FormChecks } from '@shared/forms/form-checks';
import {
  type FamilyDiseaseHistory,
  MedicalHistoryServerApis,
} from '@shared/health-record/server/medical-history.server';
import { EntryEditorPage } from '../../../../entry-pages/entry-editor.page';

/** Writes down a disease of a relative. */
@Component({
  selector: 'family-disease-history-update-page',
  imports: [AppSharedModule, FamilyRelationPickerModule],
  templateUrl: './family-disease-history-update.page.html',
})
export class FamilyDiseaseHistoryUpdatePage extends EntryEditorPage<Required<Omit<FamilyDiseaseHistory, 'id'>>> {
  private readonly server = inject(MedicalHistoryServerApis);
  private readonly formChecks = inject(FormChecks);

  readonly today = new Date();
  readonly entry = this.entryForm({ content: '', examDateStr: '', familyRelation: '', remark: '' }, (id) =>
    this.server.getFamilyDiseaseHistoryDetail(id),
  );

  async saveForm(): Promise<void> {
    const { content, examDateStr, familyRelation } = this.form;
    // The three fields share one message, so they are joined to one value: the first empty one, or
    // the relation if none is empty. A missing date thus gives ''. The remark may be left out.
    if (!this.formChecks.pass([[content && examDateStr && familyRelation, '请填写完整信息！']])) return;
    await this.save((disease) => this.server.updateFamilyDiseaseHistory(disease), { failure: '保存失败' });
  }
}
