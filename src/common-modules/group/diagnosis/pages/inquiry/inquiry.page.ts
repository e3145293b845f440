import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The doctor’s answer as a smart diagnosis: what the patient has, and what is to be done. */
@Component({
  selector: 'inquiry-page',
  imports: [AppSharedModule],
  templateUrl: './inquiry.page.html',
})
export class InquiryPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
}
