/*
 * Shows one finished interpretation, taken from the navigation parameters when the page is
 * created; nothing is requested from the server here. The advice and the values are two views of
 * that same object, and the ways out hand it on whole. The detail page can therefore be told a
 * sheet by its position in the list.
 */
import { SlicePipe } from '@angular/common';
import { Component, ViewChild, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import type { KeywordMatch } from '@shared/keyword-links/keyword-link-provider';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { drawnRows } from '@shared/lists/drawn-rows';
import { AdviseResultItemAbnormalIndexComponent } from '../../components/advise-result-item-abnormal-index/advise-result-item-abnormal-index.component';
import { AdviseResultItemDiagnosisAdviseComponent } from '../../components/advise-result-item-diagnosis-advise/advise-result-item-diagnosis-advise.component';
import { AdviseResultItemComponent } from '../../components/advise-result-item/advise-result-item.component';
import { AdviseResultComponent } from '../../components/advise-result/advise-result.component';
import { ExaminationListComponent } from '../../components/examination-list/examination-list.component';

/** What the platform makes of lab sheets: the advice on one tab, the values on the other. */
@Component({
  selector: 'result-explanation-page',
  imports: [
    AppSharedModule,
    SlicePipe,
    AdviseResultComponent,
    AdviseResultItemAbnormalIndexComponent,
    AdviseResultItemComponent,
    AdviseResultItemDiagnosisAdviseComponent,
    ExaminationListComponent,
  ],
  templateUrl: './result-explanation.page.html',
  styles: `
    .segment-button-checked {
      text-decoration: underline 2px;
      text-underline-offset: 8px;
    }
    h4 {
      margin: 12px 0 4px;
      font-size: 1rem;
    }
  `,
})
export class ResultExplanationPage {
  /**
   * Must stand before pageInfo, whose initialiser already reads the parameters through it.
   */
  readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);
  @ViewChild(IonContent) private readonly content!: IonContent;

  /**
   * Without parameters an empty object stands in, so the methods below need to allow for missing
   * lists but not for a missing interpretation.
   */
  readonly pageInfo = this.appNavCtrl.getParams<'report-analyser/result-explanation'>()?.pageInfo ?? {};
  /** 1 the advice, 2 the values. */
  tabNum: 1 | 2 = 1;
  readonly drawnGroups = drawnRows({ atOnce: 3, perStep: 2 });

  constructor() {
    // Told once, as pageInfo is not replaced during the life of the page; no advice counts as 0
    // groups.
    this.drawnGroups.of(this.pageInfo.adviseArray?.length ?? 0);
  }

  /**
   * Both tabs share one scroll area, so a tab opened from far down would otherwise begin in the
   * middle.
   */
  showTab() {
    return this.content.scrollToTop();
  }

  /** The first sheets; the others are a page further. */
  getTempList() {
    // Gives undefined when the interpretation has no sheets, and all of them when there are ten or
    // fewer.
    return this.pageInfo.templateList?.slice(0, 10);
  }

  /**
   * Passes no position, unlike anchorTempIndex, so no sheet or index is singled out.
   */
  getMoreList() {
    return this.appNavCtrl.push('report-analyser/examination-detail', { pageInfo: this.pageInfo });
  }

  /** Shows an index among all values, in the first sheet that holds it. */
  async anchorTempIndex(anchorIndex: Id): Promise<void> {
    const { pageInfo } = this;
    // Strict comparison: the number 2 and the text "2" are different indexes.
    const holdsIt = ({ indexId }: { indexId: Id }) => indexId === anchorIndex;
    // Searches the full list, not the ten sheets shown. With sheets holding 1, 2 and 3, 1, index 3
    // gives position 1 and index 1 gives 0. A missing list gives -1, like an index that no sheet
    // holds.
    const tempIndex = pageInfo.templateList?.findIndex(({ indexList }) => indexList?.some(holdsIt)) ?? -1;
    if (tempIndex < 0) return;
    await this.appNavCtrl.push('report-analyser/examination-detail', { pageInfo, tempIndex, anchorIndex });
  }

  linkClick(items: KeywordMatch[]): void {
    this.knowledgePages.openLink(items, 'report-analyser/result-explanation');
  }

  /**
   * Sends the interpretation along, so that the feedback refers to what the user has just read.
   */
  routerFeedBackCenter() {
    return this.appNavCtrl.startModule('feedback/feedback-home', { data: this.pageInfo });
  }
}
