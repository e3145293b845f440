import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-task-tabs-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-task-tabs.page.html',
})
export class MdtTaskTabsPage {}
