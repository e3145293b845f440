import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { TovrServer } from '../../tovr.server';

/** Composes a reminder for a patient from a text and items of four kinds. */
@Component({
  selector: 'new-reminder-page',
  imports: [AppSharedModule],
  templateUrl: './new-reminder.page.html',
})
export class NewReminderPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
}
