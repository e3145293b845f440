import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { TovrServer } from '../../tovr.server';

/** When each questionnaire of a reminder is sent. */
@Component({
  selector: 'questionnaire-set-time-page',
  imports: [AppSharedModule],
  templateUrl: './questionnaire-set-time.page.html',
})
export class QuestionnaireSetTimePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
}
