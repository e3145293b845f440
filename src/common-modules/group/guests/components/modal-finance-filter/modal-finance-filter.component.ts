/*
 * Edits a copy of the period passed in and hands it back only on 确定. Closing with 取消 gives the
 * opener nothing, which differs from a cleared period: that comes back as an object with both days
 * null.
 */
import { Component, Input, type OnInit } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** Picks the days of which the income is shown. A dialog that closes with `{ startTime, endTime }`, or with nothing. */
@Component({
  selector: 'modal-finance-filter-component',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card #card header="筛选" [closable]="false">
      <div>选择时间 <button type="button" (click)="reset()">清空</button></div>
      <date-field placeholder="选择开始时间" [last]="today" [(ngModel)]="formData.startTime" />
      <date-field placeholder="选择结束时间" [(ngModel)]="formData.endTime" />
      <ion-button fill="outline" color="medium" (click)="card.close()">取消</ion-button>
      <ion-button (click)="card.close(formData)">确定</ion-button>
    </dialog-card>
  `,
  styles: `
    div {
      display: flex;
      align-items: center;
      justify-content: space-between;
      border-top: 1px solid var(--line);
    }
    button {
      min-width: 44px;
      min-height: 44px;
      color: var(--accent);
    }
    date-field {
      display: grid;
      margin-top: var(--gap-small);
      padding-inline: 12px;
      border-radius: var(--radius-small);
      background: var(--ground);
    }
  `,
})
export class ModalFinanceFilterComponent implements OnInit {
  @Input() startTime?: string | null;
  @Input() endTime?: string | null;

  readonly today = new Date();
  /**
   * Always holds both keys, with null for a day that is not set, the form in which
   * `MoneyFlowQuery` takes its days.
   */
  formData: { startTime: string | null; endTime: string | null } = { startTime: null, endTime: null };

  ngOnInit(): void {
    // `||` rather than `??`, so that an empty string becomes null as well as undefined. With
    // "2021-03-01" and no end, the form starts as `{ startTime: "2021-03-01", endTime: null }`.
    this.formData = { startTime: this.startTime || null, endTime: this.endTime || null };
  }

  reset(): void {
    // Clears the fields only. The dialog stays open, and the opener learns of it when the user
    // confirms.
    this.formData = { startTime: null, endTime: null };
  }
}
