import { Component, Input } from '@angular/core';
import type { ImagingResult, InterpretedTemplate } from '@shared/health-record/report-interpretation';
import { ExaminationListItemComponent } from '../examination-list-item/examination-list-item.component';
import { FoldRowComponent } from '../fold-row/fold-row.component';

/** Everything that was measured, sheet by sheet, and the imaging examinations below. */
@Component({
  selector: 'examination-list-component',
  imports: [ExaminationListItemComponent, FoldRowComponent],
  templateUrl: './examination-list.component.html',
  styleUrl: './examination-list.component.css',
})
export class ExaminationListComponent {
  @Input() templateList?: InterpretedTemplate[] | null = [];
  @Input() dicomArray?: ImagingResult[] | null = [];
  /** Which sheet is open at once, counted from 0. */
  @Input() tempIndex?: number;

  showDicom = false;
}
