import { Component, inject } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A patient’s questions in one community with the doctors’ answers. */
@Component({
  selector: 'question-detail-page',
  imports: [AppSharedModule],
  templateUrl: './question-detail.page.html',
})
export class QuestionDetailPage {
  readonly router = inject(Router);
  readonly route = inject(ActivatedRoute);
  readonly appNavCtrl = inject(AppNavController);
  readonly events = inject(AppEvents);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly stateService = inject(StateService);
}
