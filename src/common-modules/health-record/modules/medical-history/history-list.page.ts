/*
 * Turns the groups that a subclass fetches into the `entries` of a list page, whose title the
 * subclass supplies too.
 */
import { Directive, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { MedicalHistoryServerApis } from '@shared/health-record/server/medical-history.server';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { EntryListPage } from '../../entry-pages/entry-list.page';

export interface HistoryRow {
  id: Id;
  name?: string;
  /** When it was, or where. */
  circumstance?: string;
}

interface HistoryGroup {
  heading?: string;
  rows: HistoryRow[];
}

/** One kind of history. The kinds share the template `history-list.page.html`. */
@Directive()
export abstract class HistoryListPage extends EntryListPage {
  protected readonly server = inject(MedicalHistoryServerApis);

  abstract readonly title: string;
  protected abstract loadGroups(): Observable<HistoryGroup[]>;

  /**
   * One row in one group keeps all groups, empty ones included. Without a row anywhere the result
   * is null, so headings alone do not count as entries.
   */
  readonly entries = loaded(
    () => this.loadGroups().pipe(map((groups) => (groups.some(({ rows }) => rows.length) ? groups : null))),
    this.access,
  );
}
