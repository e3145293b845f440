/*
 * Lists earlier interpretations page by page and opens the one that is chosen. The list is fetched
 * afresh whenever the page is entered, and the server is asked for either the user's own or those
 * of an identity number. Opening one loads its details first and shows them through the shared
 * helper.
 */
import { Component, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import timeOutline from '@icons/time-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { pagedList } from '@shared/lists/paged-list';
import { ReportAnalyserServerApis } from '../../report-analyser.server';

const failure = '服务器出错啦~~~';

/** Earlier interpretations, to read again. */
@Component({
  selector: 'ocr-history-list-page',
  imports: [AppSharedModule],
  templateUrl: './ocr-history-list.page.html',
})
export class OcrHistoryListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ReportAnalyserServerApis);
  private readonly stateService = inject(StateService);
  private readonly openInterpretation = openInterpretation();

  /** An identity number. */
  private readonly sfzh = this.appNavCtrl.getParams<'report-analyser/ocr-history-list'>()?.sfzh;
  /**
   * True outside production.
   */
  readonly test = !inject(ENVIRONMENT).production;
  readonly timeOutline = timeOutline;
  /**
   * The loader is a function, so each load reads the organisation anew.
   */
  readonly reportList = pagedList(() => this.hisMedicalReportList(), { end: 'first page', failure });

  /**
   * Runs on the way back as well, so an interpretation made in the meantime appears.
   */
  ionViewWillEnter(): void {
    void this.reportList.refresh();
  }

  /** The members of one organisation have no record here; their identity number tells whose interpretations they are. */
  private hisMedicalReportList() {
    const { orgId } = this.stateService.getState(orgInfoState.stateName);
    // Both the organisation and a number are needed. If either is missing, the request goes out
    // without a number, so a number passed for a member of another organisation is ignored.
    const isKnownByNumber = orgId === OrgId.Dorvitsa && this.sfzh;
    return this.server.hisMedicalReportList(isKnownByNumber ? { sfzh: this.sfzh } : {});
  }

  /**
   * The request is handed over as a function for the helper to start. An interpretation without
   * content and a failed request have different messages.
   */
  medicalReportInterpretDetail(medicalReportId: Id) {
    return this.openInterpretation(() => this.server.medicalReportInterpretDetail({ medicalReportId }), {
      empty: '未获取到记录详情~',
      failure,
    });
  }

  /** The same as the platform sends it. */
  reportAnalyserProTest(medicalReportId: Id) {
    // Only the id is passed on, whereas the method above fetches the details itself.
    return this.appNavCtrl.push('report-analyser-pro/report-analyser-pro-home', { medicalReportId });
  }
}
