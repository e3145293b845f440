import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import { FamilyRelationPickerModule } from '@shared/components/family-relation-picker/family-relation-picker.module';
import { FormChecks } from '@shared/forms/form-checks';
import {
  type FamilyDiseaseHistory,
  MedicalHistoryServerApis,
  type OwnedBy,
} from '@shared/health-record/server/medical-history.server';
import { EntryEditorPage } from '../../../../entry-pages/entry-editor.page';

/** Writes down a disease of a relative. Closes with "success" once it is saved. */
@Component({
  selector: 'family-disease-history-update-page',
  imports: [AppSharedModule, FamilyRelationPickerModule],
  templateUrl: './family-disease-history-update.page.html',
})
export class FamilyDiseaseHistoryUpdatePage extends EntryEditorPage<Required<Omit<FamilyDiseaseHistory, 'id'>>> {
  private readonly server = inject(MedicalHistoryServerApis);
  private readonly formChecks = inject(FormChecks);

  readonly today = new Date();
  readonly form = { content: '', examDateStr: '', familyRelation: '', remark: '' };

  protected load(id: Id) {
    return this.server.getFamilyDiseaseHistoryDetail(id);
  }

  async saveForm(): Promise<void> {
    const { content, examDateStr, familyRelation } = this.form;
    if (!this.formChecks.pass([[content && examDateStr && familyRelation, '请填写完整信息！']])) return;
    const send = (disease: OwnedBy<FamilyDiseaseHistory>) => this.server.updateFamilyDiseaseHistory(disease);
    await this.save(send, { failure: '保存失败' }, 'success');
  }
}
