import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** Says that the application for a new circle has been sent. */
@Component({
  selector: 'social-create-circle-success-page',
  imports: [AppSharedModule],
  templateUrl: './social-create-circle-success.page.html',
  styleUrl: './social-create-circle-success.page.css',
})
export class SocialCreateCircleSuccessPage {
  readonly appNavCtrl = inject(AppNavController);
}
