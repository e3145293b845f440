import { Component, EventEmitter, Input, type OnDestroy, type OnInit, Output, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';
import { IndexAbnormalIconComponent } from '@shared/components/index-abnormal-icon/index-abnormal-icon.component';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { isNumericValue } from '@shared/components/index-row/numeric-value';
import { unitText } from '@shared/components/lab-value/unit-text';
import { NumberFieldDirective } from '@shared/forms/number-field.directive';
import type { IndexValue } from '@shared/health-record/server/index-value';
import abnormal from '@theme/icons/anomaly-abnormal.svg';

/** One index of a lab report while it is entered or corrected. */
export interface IndexInput extends IndexValue {
  engAbbreviation?: string;
  /** "digital" for a number, anything else for free text. */
  indexType?: string;
  /** The fixed values that can be chosen. */
  selectValueArray?: { value: string }[];
  /** The units that can be chosen. */
  unitList?: string[];
  /** The unit that was chosen; shown in preference to `unit`. */
  indexUnit?: string;
  /** The recognition of a photographed sheet was not sure of this value, and the user has not changed it yet. */
  error_tip?: boolean | number | string;
}

let rows = 0;

/**
 * The editable row of one index. It writes into the page's own record, and tells the page once the user has stopped
 * changing it, so that the page can have the value checked.
 */
@Component({
  selector: 'index-input-row-component',
  imports: [
    FormsModule,
    IonIcon,
    IconButtonComponent,
    IndexAbnormalIconComponent,
    IndexDescriptionComponent,
    NumberFieldDirective,
  ],
  templateUrl: './index-input-row.component.html',
  styleUrl: './index-input-row.component.css',
})
export class IndexInputRowComponent<T extends IndexInput> implements OnInit, OnDestroy {
  private readonly actionSheetUtils = inject(ActionSheetUtils);

  readonly errorMark = abnormal;
  readonly unitText = unitText;
  readonly id = `index-input-${rows++}`;

  @Input() indexRow?: T;
  /** 2 s after the last change. */
  @Output() readonly changeDelay = new EventEmitter<T>();

  isDescriptionShown = false;
  isIndexUnitHidden = false;

  private changeTimer?: ReturnType<typeof setTimeout>;
  private startTimer?: ReturnType<typeof setTimeout>;

  /**
   * The keys for numbers have no minus sign on some phones, and a base excess of -3 is a value like any other. They save a
   * tap where all values are known to be positive.
   */
  get inputMode(): string {
    const { referenceValue, indexValue } = this.indexRow ?? {};
    const mayBeNegative = (text = '') => /^\W*[-−－]|±/.test(text);
    return !referenceValue || mayBeNegative(referenceValue) || mayBeNegative(indexValue) ? 'text' : 'decimal';
  }

  ngOnInit(): void {
    if (this.indexRow?.selectValueArray?.length) {
      this.startTimer = setTimeout(() => this.checkShouldUnitHidden(), 300);
    }
  }

  ngOnDestroy(): void {
    clearTimeout(this.startTimer);
    clearTimeout(this.changeTimer);
  }

  async onSelect(): Promise<void> {
    const { indexValue, selectValueArray } = this.indexRow!;
    const chosen = await this.choose(selectValueArray?.map(({ value }) => value));
    if (chosen !== undefined && chosen !== indexValue) this.setValue(chosen);
  }

  async showIndexUnitSelection(): Promise<void> {
    const { indexUnit, unit, unitList } = this.indexRow!;
    const chosen = await this.choose(unitList);
    if (chosen === undefined || chosen === (indexUnit || unit)) return;
    this.indexRow!.indexUnit = chosen;
    this.onUserChange();
  }

  toggleDescription(): void {
    this.isDescriptionShown = !this.isDescriptionShown;
  }

  /** The user has corrected what was misread. */
  setValue(value: string): void {
    Object.assign(this.indexRow!, { indexValue: value, error_tip: false });
    this.onUserChange();
  }

  onUserChange(): void {
    // It was said of the former value, or of the same number in another unit.
    this.indexRow!.indexAnomaly = '';
    this.checkShouldUnitHidden();
    clearTimeout(this.changeTimer);
    this.changeTimer = setTimeout(() => this.changeDelay.emit(this.indexRow), 2000);
  }

  /** A unit belongs to a number, and to the empty field that waits for one. */
  checkShouldUnitHidden(): void {
    const value = this.indexRow?.indexValue ?? '';
    this.isIndexUnitHidden = !this.indexRow || (value !== '' && !isNumericValue(value));
  }

  private async choose(texts: string[] = []): Promise<string | undefined> {
    const choices = texts.map((text) => ({ text, value: text }));
    return choices.length ? this.actionSheetUtils.choose('请选择', choices, '取消') : undefined;
  }
}
