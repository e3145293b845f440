import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The course of treatment as a dialog. */
@Component({
  selector: 'modal-course-of-treatment-page',
  imports: [AppSharedModule],
  templateUrl: './modal-course-of-treatment.page.html',
})
export class ModalCourseOfTreatmentPage {
  readonly server = inject(GroupServer);
}
