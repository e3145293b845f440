/*
 * Lists the immunization programs of a record and words what their stages and drug lines say: the
 * period of a stage, and how a medicine has changed. The programs are fetched by the record's user
 * id, and the same id goes along when one is deleted. Viewing and editing happen on pages of their
 * own, which are named here by their routes.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { deleteTreatment } from '@shared/health-record/delete-treatment';
import { doseText, frequencyText } from '@shared/health-record/dosing';
import {
  type ImmunizationProgramSummary,
  type ImmunizationStage,
  type StageDrugLine,
  TreatmentServerApis,
} from '@shared/health-record/server/treatment.server';
import { VariationType } from '@shared/health-record/treatment-types';
import { pagedList } from '@shared/lists/paged-list';
import { EntryListPage } from '../../../../entry-pages/entry-list.page';

/** The immunization programs of a record, each with what has changed from stage to stage. */
@Component({
  selector: 'immunization-program-list-page',
  imports: [AppSharedModule],
  templateUrl: './immunization-program-list.page.html',
  styleUrl: '../../treatment-rows.css',
})
export class ImmunizationProgramListPage extends EntryListPage {
  readonly serverApis = inject(TreatmentServerApis);
  protected readonly deleteEntry = deleteTreatment();
  private readonly underLoading = underLoading();

  protected readonly detailPage = 'health-record/treatment/immunization-program-detail';
  protected readonly updatePage = 'health-record/treatment/immunization-program-update';
  readonly entries = pagedList(() => this.serverApis.getRecTreatmentList(this.healthRecordUserId), {
    end: 'first page',
    ...this.access,
  });

  readonly doseText = doseText;
  readonly frequencyText = frequencyText;

  isUnderway({ isUnderway }: ImmunizationProgramSummary): boolean {
    return isCode(isUnderway, 1);
  }

  stageText(
    { startTimeStr, endTimeStr, variationType }: ImmunizationStage,
    { endDateStr }: ImmunizationProgramSummary,
  ): string {
    // Has to come before the fallback below: a stopped stage without an end would otherwise take
    // the program's end, or pass for the current one.
    if (isCode(variationType, VariationType.Stopped) && !endTimeStr) return startTimeStr;
    // The stage's own end goes before the program's. A start of 2026-01-01 with the program's end
    // 2026-03-01 reads as a range between the two; with neither end the stage is shown as current.
    const end = endTimeStr || endDateStr;
    return end ? `${startTimeStr}\u00a0\u00a0~\u00a0\u00a0${end}` : `当前方案( 起始于${startTimeStr} )`;
  }

  /** What is new about a medicine since the stage before. */
  changeText({ variationType, variation }: StageDrugLine): string {
    // The conversion lets a code that comes as text match too. A missing code becomes NaN, matches
    // no case and gives an empty text.
    switch (Number(variationType)) {
      case VariationType.New:
        return 'new';
      case VariationType.Up:
        // Without an amount the arrow stands alone, rather than beside the word "undefined".
        return `↑ ${variation ?? ''}`;
      case VariationType.Down:
        return `↓ ${variation ?? ''}`;
      case VariationType.Stopped:
        return '停用';
      default:
        return '';
    }
  }

  isStopped({ variationType }: StageDrugLine): boolean {
    return isCode(variationType, VariationType.Stopped);
  }

  edit(id: Id) {
    return this.openRecordPage(this.updatePage, { id });
  }

  /** Without a question. */
  async delete(id: Id): Promise<void> {
    // Wrapped in a function, so that the request is made when underLoading calls it and not
    // before.
    const remove = () => this.deleteEntry(id, this.healthRecordUserId);
    await this.underLoading(remove, { overlay: false, onlySets: true, to: id });
  }
}
