/*
 * Lays out examinations that are already grouped by category, one row for each group with its
 * examinations listed in the second column. A tap on an examination shown as a button hands that
 * item to a dialog. The component only displays what it is given: grouping and leaving out entries
 * happen before, in byCategory.
 */
import { Component, Input, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { CategoryGroup } from '../by-category';
import type { ExaminationItem } from '../questionnaire';
import { ExaminationItemPopup } from './examination-item-popup.component';

/** A package of examinations as a table. What has an explanation opens it. */
@Component({
  selector: 'result-list-item-component',
  template: `
    <table>
      <thead>
        <tr>
          <th scope="col">类别</th>
          <th scope="col">项目名称</th>
        </tr>
      </thead>
      <tbody>
        @for (group of items; track group.categoryName) {
          <tr>
            <th scope="row">{{ group.categoryName }}</th>
            <td>
              @for (item of group.examinationList; track $index) {
                @if (item.description === '') {
                  <p>{{ item.name }}</p>
                } @else {
                  <button type="button" (click)="showPopup(item)">{{ item.name }}</button>
                }
              }
            </td>
          </tr>
        }
      </tbody>
    </table>
  `,
  styles: `
    table {
      width: 100%;
      border-collapse: collapse;
    }
    tr {
      border-top: 1px solid var(--line);
    }
    th {
      width: 38%;
      padding: 10px 12px 10px 0;
      font-weight: 500;
      text-align: start;
      vertical-align: top;
    }
    thead th {
      color: var(--text-muted);
    }
    button,
    p {
      display: flex;
      align-items: center;
      width: 100%;
      min-height: 44px;
      margin: 0;
      text-align: start;
    }
    button {
      color: var(--accent);
    }
  `,
})
export class ResultListItemComponent {
  private readonly modalUtils = inject(ModalUtils);

  /**
   * Rows are tracked by category name, so a name must not occur twice; byCategory ensures that by
   * collecting the groups in a map. Within a group the position is the key, as nothing keeps two
   * examinations there from having the same name.
   */
  @Input() items: readonly CategoryGroup[] = [];

  /**
   * The key has to be called obj, like the required input of the popup.
   */
  showPopup(obj: ExaminationItem) {
    return this.modalUtils.openDialog(ExaminationItemPopup, { obj });
  }
}
