import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AppSharedModule } from '@shared/app-shared.module';
import { SubmittedNoticeComponent } from '@shared/components/submitted-notice/submitted-notice.component';

/** Says that the application for a new circle has been sent. */
@Component({
  selector: 'social-create-circle-success-page',
  imports: [AppSharedModule, SubmittedNoticeComponent],
  templateUrl: './social-create-circle-success.page.html',
})
export class SocialCreateCircleSuccessPage {
  private readonly appNavCtrl = inject(AppNavController);

  constructor() {
    wayBack(() => this.leave());
  }

  /** Past the form, which would send a second application. */
  leave(): void {
    this.appNavCtrl.backPages(2);
  }
}
