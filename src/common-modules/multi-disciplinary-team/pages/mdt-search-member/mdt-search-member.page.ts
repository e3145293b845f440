import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-search-member.page',
  imports: [AppSharedModule],
  templateUrl: './mdt-search-member.page.html',
})
export class MdtSearchMemberPage {}
