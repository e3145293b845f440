import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-invite-member-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-invite-member.page.html',
})
export class MdtInviteMemberPage {}
