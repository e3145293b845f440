import { Component, EventEmitter, Input, Output } from '@angular/core';
import clipboard from '@icons/clipboard-outline.svg';
import warning from '@icons/alert-circle-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { TemplateAssessment } from '../../examinations';

/** What came of a questionnaire. A tap anywhere on it opens and closes it. */
@Component({
  selector: 'assessment-box',
  imports: [AppSharedModule],
  templateUrl: './assessment-box.component.html',
  styleUrl: '../folding-box.css',
})
export class AssessmentBoxComponent {
  @Input({ required: true }) assessment!: TemplateAssessment;
  @Input() isOpen = false;
  @Output() readonly toggled = new EventEmitter<void>();

  readonly icons = { clipboard, warning };
}
