import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import clipboard from '@icons/clipboard-outline.svg';
import medkit from '@icons/medkit-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';

/** The assessment: the advice, which stands inside the element, and what there is to note in each sheet. */
@Component({
  selector: 'advise-result-component',
  imports: [AppSharedModule],
  templateUrl: './advise-result.component.html',
  styleUrl: './advise-result.component.css',
})
export class AdviseResultComponent {
  @Input() pageInfo?: ReportInterpretation;
  /** The id of an index to show among all values. */
  @Output() readonly anchor = new EventEmitter<Id>();

  readonly icons = { clipboard, medkit };

  /** Says so only where the platform has: neither beside abnormal values, nor where it has not judged at all. */
  get isAllWell(): boolean {
    const { adviseArray, checkedOverview } = this.pageInfo ?? {};
    return checkedOverview?.length === 0 && !adviseArray?.length;
  }

  emitIndex(indexId: Id): void {
    this.anchor.emit(indexId);
  }
}
