import { Directive } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { ViewWillEnter } from '@ionic/angular';
import type { Loaded } from '@shared/loading/loaded';
import { RecordPage } from '../record.page';
import { forgetWhenEntrySaved } from './entry-saved';

/** A label and its value. */
export type Fact = readonly [label: string, value?: string | number | null];
/** The facts of one card. What is empty in place of a fact is not shown: `remark && ['备注：', remark]`. */
export type FactCard = readonly (Fact | '' | null | undefined | false)[];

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
 *       readonly entry = loaded(() => this.server.getDiseaseHistoryDetail(this.id));
 *
 *       protected cardsOf({ diseaseName, endDateStr }: DiseaseHistory): FactCard[] {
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
  protected abstract cardsOf(entry: Entry): readonly FactCard[];

  protected readonly id = this.params.id!;

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.entry);
  }

  ionViewWillEnter(): void {
    void this.entry.refresh();
  }

  get cards(): Fact[][] {
    const cards = this.entry.value ? this.cardsOf(this.entry.value) : [];
    return cards.map((facts) => facts.filter((fact): fact is Fact => !!fact));
  }

  updateDetail() {
    return this.openRecordPage(this.updatePage, { id: this.id });
  }
}
