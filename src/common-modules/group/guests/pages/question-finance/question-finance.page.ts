import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** What a community has earned with its answers. */
@Component({
  selector: 'question-finance-page',
  imports: [AppSharedModule],
  templateUrl: './question-finance.page.html',
})
export class QuestionFinancePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
