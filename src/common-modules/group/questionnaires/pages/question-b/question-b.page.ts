import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The templates of questionnaires: the cloud’s and the doctor’s own. */
@Component({
  selector: 'question-b-page',
  imports: [AppSharedModule],
  templateUrl: './question-b.page.html',
})
export class QuestionBPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
