import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Asks a question in a community, for free or for a fee. */
@Component({
  selector: 'submit-question-page',
  imports: [AppSharedModule],
  templateUrl: './submit-question.page.html',
})
export class SubmitQuestionPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
