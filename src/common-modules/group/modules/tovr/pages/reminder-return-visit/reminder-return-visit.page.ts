import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { TovrServer } from '../../tovr.server';

/** Adds the day of the next visit to a reminder. */
@Component({
  selector: 'reminder-return-visit-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-return-visit.page.html',
})
export class ReminderReturnVisitPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
}
