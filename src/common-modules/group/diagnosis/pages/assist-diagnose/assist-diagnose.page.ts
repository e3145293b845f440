import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** What the patient’s lab values suggest, for the doctor to pick from. */
@Component({
  selector: 'assist-diagnose-page',
  imports: [AppSharedModule],
  templateUrl: './assist-diagnose.page.html',
})
export class AssistDiagnosePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly events = inject(AppEvents);
  readonly toastUtils = inject(ToastUtils);
}
