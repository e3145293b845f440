import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { ReportPictureComponent } from './report-picture.component';

/**
 * What stands around the rows of a lab sheet while it is entered or corrected: the date, the hospital, the way to add what
 * is missing, and the sheet's photograph. What carries the mark `notice` stands above the date.
 *
 *     <report-form
 *       [(checkTime)]="checkTime"
 *       (checkTimeChange)="checkAllIndexAnomaly()"
 *       [hospitalName]="hospitalName"
 *       [reportImageUrl]="reportImageUrl"
 *       (hospitalSelect)="hospitalSelect()"
 *       (addIndex)="addIndex()"
 *     >
 *       @for (row of rows; track row) { … }
 *     </report-form>
 */
@Component({
  selector: 'report-form',
  imports: [AppSharedModule, ReportPictureComponent],
  templateUrl: './report-form.component.html',
  styleUrl: './report-form.component.css',
})
export class ReportFormComponent {
  readonly today = new Date();

  /** The day of the examination, as "yyyy-MM-dd". */
  @Input() checkTime = '';
  @Output() readonly checkTimeChange = new EventEmitter<string>();
  @Input() hospitalName?: string | null;
  @Input() reportImageUrl?: string | null;
  @Output() readonly hospitalSelect = new EventEmitter<void>();
  @Output() readonly addIndex = new EventEmitter<void>();
}
