/*
 * Renders one box per questionnaire and keeps its open state on the template object itself, as
 * `showActive`. A box only reports the toggle and the flag is flipped here, so boxes open and
 * close independently. An unset flag means closed, and a null list renders nothing.
 */
import { Component, Input } from '@angular/core';
import type { TemplateAssessment } from '../../examinations';
import { AssessmentBoxComponent } from '../assessment-box/assessment-box.component';

/** What came of the investigation questionnaires, each in a box of its own. */
@Component({
  selector: 'investigation-template-list-component',
  imports: [AssessmentBoxComponent],
  template: `
    @for (template of investigationTemplateList; track $index) {
      <assessment-box
        [assessment]="template"
        [isOpen]="!!template.showActive"
        (toggled)="template.showActive = !template.showActive"
      />
    }
  `,
})
export class InvestigationTemplateListComponent {
  @Input() investigationTemplateList?: TemplateAssessment[] | null;
}
