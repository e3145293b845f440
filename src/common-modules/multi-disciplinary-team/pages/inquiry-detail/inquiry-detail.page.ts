import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'inquiry-detail-page',
  imports: [AppSharedModule],
  templateUrl: './inquiry-detail.page.html',
})
export class InquiryDetailPage {}
