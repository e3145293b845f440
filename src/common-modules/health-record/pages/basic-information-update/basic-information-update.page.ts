import { Component } from '@angular/core';
import { BasicInformationEditorComponent } from '@shared/health-record/basic-information/basic-information-editor.component';
import { RecordPage } from '../../record.page';

/** Edits the basic information of the record's owner. Closes with true once it is saved. */
@Component({
  selector: 'basic-information-update-page',
  imports: [BasicInformationEditorComponent],
  template: `
    <basic-information-editor
      withDocumentTypes
      [healthRecordUserId]="healthRecordUserId"
      (saved)="appNavCtrl.pop(true)"
    />
  `,
})
export class BasicInformationUpdatePage extends RecordPage {}
