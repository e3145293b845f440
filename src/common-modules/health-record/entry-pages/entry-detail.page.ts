import { Directive } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { ViewWillEnter } from '@ionic/angular';
import type { Facts } from '@shared/lists/fact-list.component';
import type { Loaded } from '@shared/loading/loaded';
import { RecordPage } from '../record.page';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';

/**
 * One entry to read, loaded on every entry, with the way to its editor for whoever may write. All kinds of entries share
 * the template, so a page only says what stands on it:
 *
 *     @Component({
 *       selector: 'disease-history-detail-page',
 *       imports: [AppSharedModule],
 *       templateUrl: '../../../../entry-pages/entry-detail.page.html',
 *     })
 *     export class DiseaseHistoryDetailPage extends EntryDetailPage<DiseaseHistory> {
 *       readonly title = '个人病史';
 *       protected readonly updatePage = 'health-record/medical-history/disease-history-update';
 *       readonly entry = loaded(() => this.server.getDiseaseHistoryDetail(this.id), this.access);
 *
 *       protected cardsOf({ diseaseName, endDateStr }: DiseaseHistory): Facts[] {
 *         return [[['疾病名称：', diseaseName], endDateStr && ['结束时间：', endDateStr]]];
 *       }
 *     }
 */
@Directive()
export abstract class EntryDetailPage<Entry> extends RecordPage<{ id: Id }> implements ViewWillEnter {
  abstract readonly title: string;
  protected abstract readonly updatePage: string;
  abstract readonly entry: Loaded<Entry>;
  /** Shown while the entry is on its way, and where there is none. */
  readonly loadingText: string = '正在加载中...';
  readonly emptyText: string = '没有数据哦';
  protected abstract cardsOf(entry: Entry): readonly Facts[];

  protected readonly id = this.params.id!;

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.entry);
  }

  ionViewWillEnter(): void {
    void this.entry.refresh();
  }

  get cards(): readonly Facts[] {
    return this.entry.value ? this.cardsOf(this.entry.value) : [];
  }

  updateDetail() {
    return this.openRecordPage(this.updatePage, { id: this.id });
  }
}
