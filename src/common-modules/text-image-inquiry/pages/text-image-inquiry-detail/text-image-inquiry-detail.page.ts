import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** An inquiry with its answers. */
@Component({
  selector: 'text-image-inquiry-detail-page',
  imports: [AppSharedModule],
  templateUrl: './text-image-inquiry-detail.page.html',
})
export class TextImageInquiryDetailPage {}
