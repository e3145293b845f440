/*
 * Shows a sheet as a folding row with the number of its values, and creates the value rows only
 * while it is open.
 */
import { Component, Input } from '@angular/core';
import type { InterpretedTemplate } from '@shared/health-record/report-interpretation';
import { ExaminationDetailComponent } from '../examination-detail/examination-detail.component';
import { FoldRowComponent } from '../fold-row/fold-row.component';

/** One sheet, which opens to its values. */
@Component({
  selector: 'examination-list-item-component',
  imports: [ExaminationDetailComponent, FoldRowComponent],
  template: `
    @if (itemTemp; as template) {
      <fold-row
        [name]="template.templateName"
        [count]="template.indexList?.length ?? 0"
        [open]="isOpen"
        (click)="toggleDetail()"
      />
      @if (isOpen) {
        @for (index of template.indexList; track $index) {
          <examination-detail-component [itemIndex]="index" />
        }
      }
    }
  `,
})
export class ExaminationListItemComponent {
  @Input() itemTemp?: InterpretedTemplate;
  /** Open until the first tap. */
  @Input() autoShow = false;

  showDetail = false;

  get isOpen(): boolean {
    // Either flag opens the sheet, so a tap has to clear the one that holds it open.
    return this.showDetail || this.autoShow;
  }

  toggleDetail(): void {
    // With `autoShow` set, the first tap clears it and closes the sheet; the second sets
    // `showDetail` and opens it again.
    if (this.autoShow) this.autoShow = false;
    else this.showDetail = !this.showDetail;
  }
}
