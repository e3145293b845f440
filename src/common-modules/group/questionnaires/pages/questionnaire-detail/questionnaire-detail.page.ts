import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A questionnaire that a patient fills in, or that others read. */
@Component({
  selector: 'questionnaire-detail-page',
  imports: [AppSharedModule],
  templateUrl: './questionnaire-detail.page.html',
})
export class QuestionnaireDetailPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
