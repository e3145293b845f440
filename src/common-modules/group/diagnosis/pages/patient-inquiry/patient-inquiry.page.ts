import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A smart diagnosis as the patient reads it. */
@Component({
  selector: 'patient-inquiry-page',
  imports: [AppSharedModule],
  templateUrl: './patient-inquiry.page.html',
})
export class PatientInquiryPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
