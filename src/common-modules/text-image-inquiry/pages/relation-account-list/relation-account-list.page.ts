import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** The people for whom the patient may ask. */
@Component({
  selector: 'relation-account-list-page',
  imports: [AppSharedModule],
  templateUrl: './relation-account-list.page.html',
})
export class RelationAccountListPage {}
