import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** Tells patients what a video consultation is, and leads them to their own. */
@Component({
  selector: 'video-patient-introduction-page',
  imports: [AppSharedModule],
  templateUrl: './video-patient-introduction.page.html',
  styleUrl: './video-patient-introduction.page.css',
})
export class VideoPatientIntroductionPage {
  private readonly appNavCtrl = inject(AppNavController);

  start() {
    return this.appNavCtrl.push('health-management/video-doctor/order-main-detail');
  }
}
