import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Finds a doctor to ask by text and pictures. */
@Component({
  selector: 'text-image-inquiry-home-page',
  imports: [AppSharedModule],
  templateUrl: './text-image-inquiry-home.page.html',
})
export class TextImageInquiryHomePage {}
