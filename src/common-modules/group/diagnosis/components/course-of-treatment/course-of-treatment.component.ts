import { Component, Input } from '@angular/core';
import { DateTextPipe } from '@shared/dates/date-text.pipe';
import { linesToMarkup } from '@shared/text/markup';
import type { CourseOfTreatmentRecord } from '../../inquiry';

/** What doctors have answered a patient, as a time line. */
@Component({
  selector: 'course-of-treatment-component',
  imports: [DateTextPipe],
  templateUrl: './course-of-treatment.component.html',
  styleUrl: './course-of-treatment.component.css',
})
export class CourseOfTreatmentComponent {
  @Input() items?: CourseOfTreatmentRecord[];

  /** A doctor may leave one of the two texts empty; one that is not there at all is a fault of the record. */
  string2object(text: string | null | undefined): string {
    return text === null ? '' : linesToMarkup(text);
  }
}
