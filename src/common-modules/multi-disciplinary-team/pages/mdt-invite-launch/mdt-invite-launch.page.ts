import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-invite-launch-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-invite-launch.page.html',
})
export class MdtInviteLaunchPage {}
