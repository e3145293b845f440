/*
 * Lays out lab values as a table of three columns: the item, its result with the unit, and the
 * reference. Values are shown as they arrive, without sorting or comparing, so a result outside
 * its reference looks like the others.
 */
import { Component, Input } from '@angular/core';
import analytics from '@icons/analytics.svg';
import flask from '@icons/flask.svg';
import options from '@icons/options.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { LisResult } from '../../query-reports.server';

/** The values of a lab report, as the hospital has written them. */
@Component({
  selector: 'lis-report-component',
  imports: [AppSharedModule],
  template: `
    <section class="card">
      <table>
        <thead>
          <tr>
            @for (column of columns; track column.name) {
              <th scope="col"><ion-icon [icon]="column.icon" aria-hidden="true" /> {{ column.name }}</th>
            }
          </tr>
        </thead>
        <tbody>
          @for (result of results; track result) {
            <tr>
              <td>{{ result.jyzbxmmc }}</td>
              <td>{{ result.jyjg }} {{ result.jgdw }}</td>
              <td>{{ result.jgckz }}</td>
            </tr>
          }
        </tbody>
      </table>
    </section>
  `,
  styles: `
    table {
      width: 100%;
      border-collapse: collapse;
      table-layout: fixed;
    }
    th,
    td {
      padding: 10px 8px 10px 0;
      text-align: start;
      vertical-align: top;
      overflow-wrap: anywhere;
    }
    th {
      font-weight: 600;
    }
    th > ion-icon {
      color: var(--accent);
    }
    td {
      border-top: 1px solid var(--line);
    }
  `,
})
export class LisReportComponent {
  /**
   * Rows are tracked by object identity, so a freshly loaded array has its rows built anew even if
   * the values are equal.
   */
  @Input({ required: true }) results!: LisResult[];

  /**
   * The order must match the cells of a body row, which the template writes out by hand; only the
   * headings loop over this array.
   */
  readonly columns = [
    { name: '项目', icon: flask },
    { name: '结果', icon: analytics },
    { name: '参考值', icon: options },
  ];
}
