/*
 * Shows one record and passes taps on: each handler emits the very `indexRow` object it was given,
 * not a copy, so a page can compare by identity. The one piece of state the row changes itself is
 * whether its description is open.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, Output } from '@angular/core';
import barChartOutline from '@icons/bar-chart-outline.svg';
import gridOutline from '@icons/grid-outline.svg';
import informationCircleOutline from '@icons/information-circle-outline.svg';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { LabValueComponent } from '@shared/components/lab-value/lab-value.component';
import type { IndexValue } from '@shared/health-record/server/index-value';
import { isNumericValue } from './numeric-value';

/** One index of a lab report in a list. The page decides what a tap on its parts opens. */
@Component({
  selector: 'index-row-component',
  imports: [IconButtonComponent, NgTemplateOutlet, IndexDescriptionComponent, LabValueComponent],
  templateUrl: './index-row.component.html',
  styleUrl: './index-row.component.css',
})
export class IndexRowComponent<T extends IndexValue> {
  readonly icons = { barChartOutline, gridOutline, informationCircleOutline };

  @Input({ required: true }) indexRow!: T;
  /** The name and value are a button only where the page listens. */
  @Output() readonly rowSelect = new EventEmitter<T>();
  @Output() readonly chartSelect = new EventEmitter<T>();
  @Output() readonly dataGridSelect = new EventEmitter<T>();
  @Output() readonly infoSelect = new EventEmitter<T>();

  /**
   * Belongs to this row alone: opening one description closes no other, and the page is not told
   * the new state.
   */
  showDescription = false;

  onRowSelect(): void {
    this.rowSelect.emit(this.indexRow);
  }

  onDataGridSelect(): void {
    this.dataGridSelect.emit(this.indexRow);
  }

  onChartSelect(): void {
    this.chartSelect.emit(this.indexRow);
  }

  /**
   * Emits on closing as well as on opening, so two taps give two events. The flag is switched
   * first, and a listener already finds the new state.
   */
  onInfoSelect(): void {
    this.showDescription = !this.showDescription;
    this.infoSelect.emit(this.indexRow);
  }

  /**
   * '132' gives true; '阴性', '5.' and a missing value give false.
   */
  isValueTypeNumber(): boolean {
    return isNumericValue(this.indexRow?.indexValue);
  }
}
