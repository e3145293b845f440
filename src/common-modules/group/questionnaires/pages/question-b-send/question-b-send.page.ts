import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Picks the template that goes to the patient. */
@Component({
  selector: 'question-b-send-page',
  imports: [AppSharedModule],
  templateUrl: './question-b-send.page.html',
})
export class QuestionBSendPage {
  readonly stateService = inject(StateService);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly appNavCtrl = inject(AppNavController);
  readonly events = inject(AppEvents);
}
