/*
 * Gives its template the record kit's components and one field, `src`, which is undefined until
 * something sets it.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { RecordKitComponentsModule } from '@shared/record-kit-components.module';

@Component({
  selector: 'demo-pic-upload',
  imports: [AppSharedModule, RecordKitComponentsModule],
  templateUrl: './demo-pic-upload.page.html',
})
export class DemoPicUploadPage {
  src?: string;
}
