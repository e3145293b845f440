import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A template as patients will see it. */
@Component({
  selector: 'question-b-detail-page',
  imports: [AppSharedModule],
  templateUrl: './question-b-detail.page.html',
})
export class QuestionBDetailPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
}
