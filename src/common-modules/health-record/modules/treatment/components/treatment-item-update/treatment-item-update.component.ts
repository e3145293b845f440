import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { type FrequencyType, frequencyTypes, isDailyTotal } from '@shared/health-record/dosing';
import type { PerDoseRow, TreatmentItem } from '@shared/health-record/server/treatment.server';
import closeCircle from '@icons/close-circle.svg';
import lockClosed from '@icons/lock-closed.svg';
import { isDrug } from '../../treatment-plan';
import { doseRowsOf, haveSameDose, totalDose } from '../../dose-rows';

const doseUnits = ['mg', 'g', 'ml', 'L', 'u', 'ul', '粒'];

/**
 * Edits one item of a treatment plan in place: its period, and the medicine with its doses, or what else is done. What
 * concerns the whole plan it leaves to the page.
 */
@Component({
  selector: 'treatment-item-update-component',
  imports: [AppSharedModule],
  templateUrl: './treatment-item-update.component.html',
  styleUrl: './treatment-item-update.component.css',
})
export class TreatmentItemUpdateComponent {
  @Input({ required: true }) set recTreatment(item: TreatmentItem) {
    this.item = item;
    this.checkHasDetailTreatmentArray();
  }
  get recTreatment(): TreatmentItem {
    return this.item;
  }
  @Input() canRemove = false;
  /** Any treatment, with or without a drug; otherwise medicines alone. */
  @Input() isCommon = false;
  /** Stands below how often the medicine is taken. */
  @Input() note?: string;
  @Output() readonly remove = new EventEmitter<TreatmentItem>();
  @Output() readonly chooseMedicine = new EventEmitter<TreatmentItem>();
  @Output() readonly changeRecType = new EventEmitter<TreatmentItem>();

  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private item!: TreatmentItem;

  readonly closeCircle = closeCircle;
  readonly lockClosed = lockClosed;
  readonly today = new Date();
  /** One dose is entered for all. */
  syncStatus = true;
  /** The doses of a day, those included that a stored item lacks. */
  doseRows: PerDoseRow[] = [];

  get isDrug(): boolean {
    return isDrug(this.item);
  }

  /** Several doses a day, each with its time; the item's own dose is their sum. */
  get hasDetailTreatmentArray(): boolean {
    return isDailyTotal(this.item);
  }

  checkHasDetailTreatmentArray(): void {
    this.doseRows = doseRowsOf(this.item);
    // The total stays as it came: the record may hold fewer doses than it stands for.
    this.syncStatus = haveSameDose(this.doseRows);
  }

  async chooseFrequency(): Promise<void> {
    const chosen = await this.choose(frequencyTypes);
    if (chosen) this.setFrequency(chosen);
  }

  async chooseDoseUnit(): Promise<void> {
    const chosen = await this.choose(doseUnits);
    if (!chosen) return;
    this.item.doseUnit = chosen;
    for (const row of this.doseRows) row.doseUnit = chosen;
  }

  enableSyncStatus(): void {
    this.syncStatus = true;
    // A total without its doses is all that is known of them.
    const [first] = this.doseRows;
    if (first && this.doseRows.some(({ dose }) => Number(dose))) this.onDetailTreatmentChange(first.dose);
  }

  disableSyncStatus(): void {
    this.syncStatus = false;
  }

  /** A dose of the day has been entered. */
  onDetailTreatmentChange(dose: PerDoseRow['dose']): void {
    if (this.syncStatus) for (const row of this.doseRows) row.dose = dose;
    this.keepRows();
    this.item.dose = totalDose(this.doseRows);
  }

  /** Rows that were only shown so far belong to the item once something is entered in them. */
  keepRows(): void {
    this.item.detailTreatmentArray = this.doseRows;
  }

  /** A medicine that is taken again would pass for stopped, and the phone would not ring for it. */
  dropFormerEnd(): void {
    const { startTimeStr, endTimeStr } = this.item;
    if (endTimeStr && endTimeStr < startTimeStr) Object.assign(this.item, { endTimeStr: '', endTime: '' });
  }

  resetTime(): void {
    Object.assign(this.item, { startTimeStr: '', endTimeStr: '', startTime: '', endTime: '' });
  }

  onRemoveClick(): void {
    this.remove.emit(this.item);
  }

  onChooseMedicineClick(): void {
    this.chooseMedicine.emit(this.item);
  }

  onChangeRecTreatmentType(): void {
    this.changeRecType.emit(this.item);
  }

  private setFrequency(frequencyType: FrequencyType): void {
    const isNew = frequencyType !== this.item.frequencyType;
    this.item.frequencyType = frequencyType;
    // What was entered for other times would pass for the doses of these.
    if (isNew || !this.hasDetailTreatmentArray) delete this.item.detailTreatmentArray;
    this.checkHasDetailTreatmentArray();
    if (isNew && this.hasDetailTreatmentArray) this.onDetailTreatmentChange(null);
    // The total of empty doses is none: what is typed before a 0 would be ten times as much.
    if (!this.hasDetailTreatmentArray) this.item.dose ||= null;
  }

  private choose<V extends string>(values: readonly V[]): Promise<V | undefined> {
    const choices = values.map((value) => ({ text: value, value }));
    return this.actionSheetUtils.choose('请选择', choices, '取消');
  }
}
