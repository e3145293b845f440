/*
 * Thanks the user and takes over the way back, so that leaving does not end on the form again.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AppSharedModule } from '@shared/app-shared.module';
import { SubmittedNoticeComponent } from '@shared/components/submitted-notice/submitted-notice.component';

/** Thanks the user, and leads past the form that has been sent. */
@Component({
  selector: 'feedback-success-page',
  imports: [AppSharedModule, SubmittedNoticeComponent],
  templateUrl: './feedback-success.page.html',
})
export class FeedbackSuccessPage {
  private readonly appNavCtrl = inject(AppNavController);

  constructor() {
    // Gives other ways of going back the same two-page step as back().
    wayBack(() => this.back());
  }

  back(): void {
    // Two pages are this one and the form below it; one would show the sent form again.
    this.appNavCtrl.backPages(2);
  }
}
