/*
 * Four dialogs that differ only in heading, source of rows and kind of picker. Each hands its
 * inner picker a function that asks the server; the inner picker calls it, shows the rows and
 * closes the dialog itself. Areas and departments are first turned into groups for two levels,
 * while positions and sort orders go as they come into a plain list.
 */
import { Component, inject } from '@angular/core';
import { map } from 'rxjs';
import { ConsultationServer } from '../../consultation.server';
import { type FilterItem, PickerResult } from '../../inquiry';
import { areaGroups, departmentPickerGroups } from './picker-groups';
import { PlainPickerComponent } from './plain-picker.component';
import { TwoLevelPickerComponent } from './two-level-picker.component';

/*
 * The dialogs that narrow the search for a doctor. Each closes with a `PickerChoice`, or with nothing when the user thinks
 * again.
 */

/** What was chosen, or that the filter is to be cleared. */
export type PickerChoice = { confirm: PickerResult.Confirm; item: FilterItem } | PickerResult.Refuse;

@Component({
  selector: 'modal-area-list-component',
  imports: [TwoLevelPickerComponent],
  template: '<two-level-picker heading="请选择地区" historyName="modal-area-list-history" [load]="areas" />',
})
export class ModalAreaListComponent {
  private readonly server = inject(ConsultationServer);

  /**
   * An arrow function, since the picker calls it detached from this object and `this` must still
   * be the dialog. The flat list of areas becomes provinces with their rows on the way.
   */
  readonly areas = () => this.server.getArea().pipe(map(areaGroups));
}

@Component({
  selector: 'modal-department-list-component',
  imports: [TwoLevelPickerComponent],
  template:
    '<two-level-picker heading="请选择科室" historyName="modal-department-list-history" [load]="departments" />',
})
export class ModalDepartmentListComponent {
  private readonly server = inject(ConsultationServer);

  /**
   * The flat list of departments is grouped in the same way, by `parentId`.
   */
  readonly departments = () => this.server.departmentTree().pipe(map(departmentPickerGroups));
}

@Component({
  selector: 'modal-position-list-component',
  imports: [PlainPickerComponent],
  template: '<plain-picker heading="请选择职称" [load]="positions" />',
})
export class ModalPositionListComponent {
  private readonly server = inject(ConsultationServer);

  /**
   * The server's rows already have the `id` and `name` that the plain list needs, so nothing is
   * mapped.
   */
  readonly positions = () => this.server.positionList();
}

@Component({
  selector: 'modal-sort-list-component',
  imports: [PlainPickerComponent],
  template: '<plain-picker heading="请选择综合排序" [load]="orders" />',
})
export class ModalSortListComponent {
  private readonly server = inject(ConsultationServer);

  readonly orders = () => this.server.sortParamList();
}
