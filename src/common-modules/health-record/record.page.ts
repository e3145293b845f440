import { Directive, inject } from '@angular/core';
import { UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { Given } from '@core/navigation/page-params';
import type { OfRecord } from '@shared/health-record/health-record-page-state';
import { HealthRecordStateProvider } from '@shared/health-record/health-record-state-provider';

/**
 * The base of every page of a health record. Whoever opens one passes `healthRecordPageState`: whose record it is, who
 * looks at it, and what the viewer may change. The page keeps a copy of its own, and hands a fresh one to every record
 * page that it opens. The route table names the parameters that a page cannot do without; see `needs`.
 *
 *     @Component({ selector: 'report-list-page', … })
 *     export class ReportListPage extends RecordPage<{ title: string }> {
 *       readonly title = this.params.title ?? '报告单';
 *
 *       open({ id }: Report) {
 *         return this.openRecordPage('health-record/report-detail', { id });
 *       }
 *     }
 *
 * What is written into a record by hand, such as treatments and operations, has a list, a detail and an editor each:
 * `EntryListPage`, `EntryDetailPage` and `EntryEditorPage`.
 */
@Directive()
export abstract class RecordPage<Params extends object = object> {
  readonly appNavCtrl = inject(AppNavController);
  readonly healthRecordStateProvider = new HealthRecordStateProvider();

  /** What the opener passed beside the page state. */
  protected readonly params: Partial<Params>;

  readonly isOwner: boolean;
  /** For whatever shows the record: its patient shuts a doctor out also while the page is open. */
  protected readonly access: { mayBeClosed: boolean };

  constructor() {
    const { healthRecordPageState, ...params } = (this.appNavCtrl.getParams() ?? {}) as Partial<OfRecord<Params>>;
    this.healthRecordStateProvider.initPageState(healthRecordPageState);
    this.params = params as Partial<Params>;
    this.isOwner = this.healthRecordStateProvider.getPageState().viewerRoleType === UserRoleType.Patient;
    this.access = { mayBeClosed: !this.isOwner };
  }

  /** Whose record it is. */
  protected get healthRecordUserId() {
    return this.healthRecordStateProvider.getPageState().healthRecordUserId;
  }

  /** Whether the viewer may add, change and delete entries. Nobody else is offered to. */
  get canWrite(): boolean {
    return this.healthRecordStateProvider.permissionReportIndexWrite();
  }

  /** Opens another page of the same record. */
  protected openRecordPage<Address extends string>(url: Address, ...[params]: Given<Address>) {
    return this.appNavCtrl.push(url, ...([this.withPageState(params)] as Given<Address>));
  }

  /** Replaces this page by another one of the same record, so that going back leaves both. */
  protected replaceByRecordPage(url: string) {
    return this.appNavCtrl.replace(url, this.withPageState());
  }

  private withPageState(params?: object) {
    return { ...params, healthRecordPageState: this.healthRecordStateProvider.getPageState() };
  }
}
