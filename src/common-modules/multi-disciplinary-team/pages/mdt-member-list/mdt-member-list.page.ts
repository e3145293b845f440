import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-member-list-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-member-list.page.html',
})
export class MdtMemberListPage {}
