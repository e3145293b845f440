import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { TovrServer } from '../../tovr.server';

/** Picks the questionnaires for a reminder. */
@Component({
  selector: 'reminder-questionnaire-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-questionnaire.page.html',
})
export class ReminderQuestionnairePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
}
