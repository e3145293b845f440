import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { SubmittedNoticeComponent } from '@shared/components/submitted-notice/submitted-notice.component';

/** Says that the application for a new circle has been sent. */
@Component({
  selector: 'social-create-circle-success-page',
  imports: [AppSharedModule, SubmittedNoticeComponent],
  templateUrl: './social-create-circle-success.page.html',
})
export class SocialCreateCircleSuccessPage {
  readonly appNavCtrl = inject(AppNavController);
}
