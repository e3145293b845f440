import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** One step of a patient’s treatment plan; the next one opens above it. */
@Component({
  selector: 'assist-treatment-page',
  imports: [AppSharedModule],
  templateUrl: './assist-treatment.page.html',
})
export class AssistTreatmentPage {
  readonly route = inject(ActivatedRoute);
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly events = inject(AppEvents);
  readonly toastUtils = inject(ToastUtils);
}
