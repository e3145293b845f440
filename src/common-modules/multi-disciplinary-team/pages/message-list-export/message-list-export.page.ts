import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of an export of what was said in a discussion group. Only for those who work on the app. */
@Component({
  selector: 'message-list-export.page',
  imports: [AppSharedModule],
  templateUrl: './message-list-export.page.html',
})
export class MessageListExportPage {}
