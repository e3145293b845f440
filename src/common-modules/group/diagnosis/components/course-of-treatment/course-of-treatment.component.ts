import { Component, Input } from '@angular/core';
import type { CourseOfTreatmentRecord } from '../../inquiry';

/** What doctors have answered a patient, as a time line. */
@Component({ selector: 'course-of-treatment-component', template: '' })
export class CourseOfTreatmentComponent {
  @Input() items?: CourseOfTreatmentRecord[];
}
