/*
 * Fetches the indexes named in the parameters, lets the patient fill in values and a date, and
 * sends what was filled in. The typed values live in the loaded rows themselves, which `save`
 * reads back. With an `indexType` they go to the smart diagnosis that asked for them, without one
 * they become an examination. Leaving the page runs through `dismiss`, which offers to save first.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { FormChecks } from '@shared/forms/form-checks';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of } from 'rxjs';
import { SupplyIndexListComponent } from '../../components/supply-index-list/supply-index-list.component';
import { DiagnosisServer } from '../../diagnosis.server';
import type { SuppliedFor } from '../../index-entry';
import { examOf, filledIndexes, suppliedValuesOf } from '../../supplied-values';

export interface SupplyParams {
  /**
   * Without these the page requests nothing and has no rows to fill in.
   */
  ids?: unknown;
  reportIds?: string;
  /** Where a smart diagnosis has asked for the values. */
  indexType?: SuppliedFor;
  /**
   * Sent along only together with an `indexType`; a plain examination leaves it out.
   */
  messageId?: Id;
}

/** Takes the values that a diagnosis still lacks. */
@Component({
  selector: 'supply-index-page',
  imports: [AppSharedModule, SupplyIndexListComponent],
  templateUrl: './supply-index.page.html',
})
export class SupplyIndexPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(DiagnosisServer);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'group/supply-index'>() ?? {};
  /**
   * Worked out once, when the page is built, as a text like "2026-12-20".
   */
  readonly today = dateText(new Date(), 'yyyy-MM-dd');
  /**
   * Empty until a date is entered, and `save` refuses an empty one.
   */
  checkTime = '';
  /**
   * Without ids there is no request and the value is null; `save` then finds no filled reports and
   * stops at its check.
   */
  readonly items = loaded(() => {
    const { ids, reportIds } = this.params;
    return ids ? this.server.findIndexByIds({ ids, reportIds }).pipe(map(({ data }) => data)) : of(null);
  });

  constructor() {
    // Registered in the constructor, so the question about unsaved values is in place before the
    // page is entered.
    wayBack(() => this.dismiss());
  }

  /** Once: the rows hold what the patient has typed. */
  ionViewWillEnter() {
    if (!this.items.value) void this.items.refresh();
  }

  indexSelected(info: KeywordLinkItem) {
    this.knowledgePages.open(info, 'group/supply-index');
  }

  async save() {
    const { checkTime } = this;
    const { indexType, messageId } = this.params;
    // Blank rows are dropped before the checks, so a form in which nothing but spaces was typed
    // has a length of 0 and doesn't pass.
    const reports = filledIndexes(this.items.value?.obj);
    const isComplete = this.formChecks.pass([
      [checkTime, '请填写检查时间'],
      [reports.length, '请填写对应指标'],
    ]);
    if (!isComplete) return;
    // A function, so the request is built when `underLoading` calls for it and after the checks
    // have passed.
    const send = (): Observable<unknown> =>
      indexType
        ? this.server.laboratoryExaminationReportDetailUpdate({
            ...suppliedValuesOf(reports, checkTime),
            messageId,
            indexType,
          })
        : this.server.saveExam(examOf(reports, checkTime));
    const texts = { success: '保存成功', failure: '保存失败' };
    // On a failure the page stays open and the typed values are kept for another try.
    if (await this.underLoading(send, texts)) this.appNavCtrl.pop();
  }

  /**
   * Cancelling matches neither text and leaves the page open. Choosing "保存" doesn't close it by
   * itself: `save` does so after a success, so a missing date keeps the patient here.
   */
  async dismiss() {
    const choices = ['保存', '不保存'].map((text) => ({ text, value: text }));
    const choice = await this.actionSheetUtils.choose('您是否需要保存已编辑的数据', choices, '取消');
    if (choice === '保存') await this.save();
    if (choice === '不保存') this.appNavCtrl.pop();
  }
}
