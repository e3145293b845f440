import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Writes a template, or changes one of the doctor’s own. */
@Component({
  selector: 'question-b-create-page',
  imports: [AppSharedModule],
  templateUrl: './question-b-create.page.html',
})
export class QuestionBCreatePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly server = inject(GroupServer);
  readonly stateService = inject(StateService);
  readonly events = inject(AppEvents);
}
