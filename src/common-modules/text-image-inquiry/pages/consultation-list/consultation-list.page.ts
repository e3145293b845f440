import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** The patient's own inquiries, answered or not. */
@Component({
  selector: 'consultation-list-page',
  imports: [AppSharedModule],
  templateUrl: './consultation-list.page.html',
})
export class ConsultationListPage {}
