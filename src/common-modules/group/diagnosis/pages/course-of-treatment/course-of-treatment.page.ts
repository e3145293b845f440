import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** What doctors have answered a patient so far. */
@Component({
  selector: 'course-of-treatment-page',
  imports: [AppSharedModule],
  templateUrl: './course-of-treatment.page.html',
})
export class CourseOfTreatmentPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
