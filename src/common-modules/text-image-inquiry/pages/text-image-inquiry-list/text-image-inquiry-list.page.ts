import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** All inquiries that a doctor has had. */
@Component({
  selector: 'text-image-inquiry-list-page',
  imports: [AppSharedModule],
  templateUrl: './text-image-inquiry-list.page.html',
})
export class TextImageInquiryListPage {}
