/*
 * Receives the report templates with their loading state and turns taps into four outputs, leaving
 * it to the parent to open pages. It keeps no state of its own.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IndexRowComponent } from '@shared/components/index-row/index-row.component';
import type { ExamTemplate } from '@shared/health-record/server/health-record.server';
import type { IndexValue } from '@shared/health-record/server/index-value';
import { LoadStateComponent } from '@shared/loading/load-state.component';
import type { Loaded } from '@shared/loading/loaded';
import { IndexGroupComponent } from '../index-group/index-group.component';
import { RecordSectionComponent } from '../record-section/record-section.component';

/** The lab indexes that a record's home shows, under their report templates. */
@Component({
  selector: 'lab-indexes-component',
  imports: [IndexGroupComponent, IndexRowComponent, LoadStateComponent, RecordSectionComponent],
  templateUrl: './lab-indexes.component.html',
})
export class LabIndexesComponent {
  /**
   * Belongs to the parent, which has to load and refresh it; this class never does.
   */
  @Input({ required: true }) examTemplates!: Loaded<ExamTemplate[]>;
  @Output() readonly moreSelect = new EventEmitter<void>();
  /** The reports of a template, or of one of its indexes. */
  @Output() readonly reportsSelect = new EventEmitter<{ group: ExamTemplate; index?: IndexValue }>();
  /**
   * Carries the index without its template, as `dataGridSelect` does. A listener that needs the
   * template as well gets it from `reportsSelect`.
   */
  @Output() readonly chartSelect = new EventEmitter<IndexValue>();
  @Output() readonly dataGridSelect = new EventEmitter<IndexValue>();
}
