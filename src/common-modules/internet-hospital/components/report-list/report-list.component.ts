/*
 * Opens the detail of a report and keeps track of which reports are ticked. A tick is stored in
 * `active` on the report object itself, so it shows in the parent's own list too, and is not kept
 * anywhere in this component.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import documentText from '@icons/document-text.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { CheckedReport, HospitalReport, ReportKind } from '../../query-reports.server';

const typeNames: Record<ReportKind, string> = { lis: '检验报告', mis: '微生物报告', ris: '检查报告' };

/** A patient's reports of one kind. Those of the laboratory can be ticked. */
@Component({
  selector: 'report-list-component',
  imports: [AppSharedModule],
  templateUrl: './report-list.component.html',
  styleUrl: './report-list.component.css',
})
export class ReportListComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input() list?: HospitalReport[] | null;
  @Input({ required: true }) type!: ReportKind;
  /** All that are ticked now, in the order of the list. */
  @Output() readonly changeActive = new EventEmitter<CheckedReport[]>();

  readonly icon = documentText;

  get typeName(): string {
    return typeNames[this.type];
  }

  navToReportDetail({ bgdh, bglbdm }: HospitalReport) {
    return this.appNavCtrl.push('internet-hospital/query-report-detail', { bgdh, bglbdm, type: this.type });
  }

  /**
   * The flip comes first, because the filter after it reads the new state. The event therefore
   * carries the full selection, an empty array once the last tick is gone. `list` must be set, and
   * `report` must be one of its objects to be counted.
   */
  toggleActive(report: HospitalReport): void {
    report.active = !report.active;
    const ticked = this.list!.filter(({ active }) => active);
    this.changeActive.emit(
      ticked.map(({ bglbmc, bgfbsj, bgdh, bglbdm }) => ({ bglbmc, bgfbsj, bgdh, type: 1, bglbdm })),
    );
  }
}
