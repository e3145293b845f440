import { Directive } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { ViewWillEnter } from '@ionic/angular';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { Observable } from 'rxjs';
import { RecordPage } from '../record.page';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';

/** Which entry goes, and from whose record. */
export type DeletedEntry = [id: Id, newPatientUserId: OwnerId];

/**
 * The list of one kind of entry, loaded on every entry:
 *
 *     export class TreatmentListPage extends EntryListPage {
 *       protected readonly detailPage = 'health-record/treatment/treatment-detail';
 *       protected readonly updatePage = 'health-record/treatment/treatment-update';
 *       readonly entries = pagedList(() => this.server.getTreatmentList(this.healthRecordUserId), {
 *         end: 'first page',
 *         ...this.access,
 *       });
 *
 *       protected deleteEntry(...entry: DeletedEntry) {
 *         return this.server.deleteTreatment(...entry);
 *       }
 *     }
 *
 * Its template has "新增" in the toolbar for whoever may write, an `entry-row` an entry, and `more-rows` or `load-state`
 * below them.
 */
@Directive()
export abstract class EntryListPage extends RecordPage implements ViewWillEnter {
  private readonly confirmDelete = confirmDelete();

  protected abstract readonly detailPage: string;
  protected abstract readonly updatePage: string;
  /** `pagedList` or `loaded`. */
  abstract readonly entries: { refresh(): Promise<unknown>; renew(): Promise<unknown>; forget(): void };
  /** Every page that shows the entry loads again by itself, this one included. */
  protected abstract deleteEntry(...entry: DeletedEntry): Observable<unknown>;

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.entries);
  }

  ionViewWillEnter(): void {
    void this.entries.refresh();
  }

  openDetail(id: Id) {
    return this.openRecordPage(this.detailPage, { id });
  }

  createDetail() {
    return this.openRecordPage(this.updatePage);
  }

  async deleteItemConfirm(id: Id): Promise<void> {
    await this.confirmDelete(() => this.deleteEntry(id, this.healthRecordUserId));
  }
}
