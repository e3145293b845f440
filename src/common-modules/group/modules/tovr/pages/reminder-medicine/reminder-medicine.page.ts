import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { TovrServer } from '../../tovr.server';

/** Adds a note about medicines to a reminder. */
@Component({
  selector: 'reminder-medicine-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-medicine.page.html',
})
export class ReminderMedicinePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
}
