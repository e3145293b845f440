/*
 * Shows a community's earnings as totals and a paged list, narrowed by a doctor's name and by
 * days. One server reply carries both: the list takes its page from it, and the totals are kept
 * from the first page. `filter` sets the days and then goes through `search`, so both ways of
 * narrowing always apply together.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map, tap } from 'rxjs';
import { ModalFinanceFilterComponent } from '../../components/modal-finance-filter/modal-finance-filter.component';
import type { MoneyFlow, MoneyFlowQuery } from '../../guest';
import { GuestServer } from '../../guest.server';

type Days = Pick<MoneyFlowQuery, 'startTime' | 'endTime'>;

/** What the community `expertCircleId` has earned with its answers. */
@Component({
  selector: 'question-finance-page',
  imports: [AppSharedModule],
  templateUrl: './question-finance.page.html',
})
export class QuestionFinancePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GuestServer);
  private readonly modalUtils = inject(ModalUtils);

  readonly expertCircleId = this.appNavCtrl.getParams<'group/question-finance'>()!.expertCircleId;
  doctorName = '';
  /**
   * Has to stand before `financeList`, whose starting query spreads it at construction.
   */
  days: Days = { startTime: null, endTime: null };

  /** The totals. Without them there is no field or link to start another search with. */
  financeDetail?: MoneyFlow;
  readonly financeList = pagedList(
    (page, filter: Days & { doctorName: string | null }) =>
      this.server.qaMoneyFlow({ circleId: this.expertCircleId, ...filter, ...page }).pipe(
        tap(({ data }) => {
          // Only page 1 sets the totals; replies for later pages leave them alone.
          if (data && page.pageNum === 1) this.financeDetail = data;
        }),
        map(({ data }) => data?.list),
      ),
    { query: { doctorName: null, ...this.days }, failure: '服务器出错啦~~' },
  );

  ionViewWillEnter(): void {
    void this.financeList.refresh();
  }

  /**
   * An empty name is sent as null, meaning no name to filter by.
   */
  search(doctorName: string): void {
    this.doctorName = doctorName;
    // Drops the totals of the former search, so they do not stand above new results while page 1
    // is under way or after it has failed.
    this.financeDetail = undefined;
    void this.financeList.search({ doctorName: doctorName || null, ...this.days });
  }

  async filter(): Promise<void> {
    // The dialog gets a copy, so `days` cannot change through it when the user cancels.
    const chosen = await this.modalUtils.openDialog<Days>(ModalFinanceFilterComponent, { ...this.days });
    // A cancel gives undefined and stops here. Cleared days come as an object of nulls, which
    // passes and searches all days.
    if (!chosen) return;
    // Keeps the day alone: '2026-12-01T00:00:00' becomes '2026-12-01', a plain day stays as it is,
    // and null or '' becomes null.
    const dayOf = (time: string | null) => time?.split('T')[0] || null;
    this.days = { startTime: dayOf(chosen.startTime), endTime: dayOf(chosen.endTime) };
    this.search(this.doctorName);
  }
}
