import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Adds somebody for whom the patient may ask. */
@Component({
  selector: 'relation-account-create-page',
  imports: [AppSharedModule],
  templateUrl: './relation-account-create.page.html',
})
export class RelationAccountCreatePage {}
