import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'message-list-export.page',
  imports: [AppSharedModule],
  templateUrl: './message-list-export.page.html',
})
export class MessageListExportPage {}
