import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Where a patient writes an inquiry to a doctor. */
@Component({
  selector: 'text-image-inquiry-create-page',
  imports: [AppSharedModule],
  templateUrl: './text-image-inquiry-create.page.html',
})
export class TextImageInquiryCreatePage {}
