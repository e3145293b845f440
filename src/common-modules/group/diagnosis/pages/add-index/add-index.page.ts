import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The lab reports that the doctor wants from the patient. Opened as a dialog. */
@Component({
  selector: 'add-index-page',
  imports: [AppSharedModule],
  templateUrl: './add-index.page.html',
})
export class AddIndexPage {
  readonly server = inject(GroupServer);
}
