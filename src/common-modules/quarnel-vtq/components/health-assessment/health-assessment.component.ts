/*
 * Shows an assessment in a box that starts closed, and nothing where there is none. The box only
 * reports taps; whether it is open is kept here and flipped with each report.
 */
import { Component, Input } from '@angular/core';
import type { TemplateAssessment } from '../../examinations';
import { AssessmentBoxComponent } from '../assessment-box/assessment-box.component';

/** What came of the health assessment. */
@Component({
  selector: 'health-assessment-component',
  imports: [AssessmentBoxComponent],
  template: `
    @if (healthAssessment) {
      <assessment-box [assessment]="healthAssessment" [isOpen]="showActive" (toggled)="showActive = !showActive" />
    }
  `,
})
export class HealthAssessmentComponent {
  @Input() healthAssessment?: TemplateAssessment | null;

  showActive = false;
}
