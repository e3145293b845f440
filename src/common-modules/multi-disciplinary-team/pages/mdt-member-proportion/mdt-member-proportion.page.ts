import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-member-proportion.page',
  imports: [AppSharedModule],
  templateUrl: './mdt-member-proportion.page.html',
})
export class MdtMemberProportionPage {}
