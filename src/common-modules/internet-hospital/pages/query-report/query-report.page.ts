/*
 * Lists the hospital's reports of the first cardholder and lets the user save the ticked lab
 * reports or have them interpreted. Loading goes from the cardholder to the hospital query, and
 * skips the query when there is no hospital number. The ticks live beside the loaded reports and
 * are emptied before a reload, so both actions work on ticks from the list on show.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of, switchMap } from 'rxjs';
import { CardholderNeededComponent } from '../../components/cardholder-needed/cardholder-needed.component';
import { ReportListComponent } from '../../components/report-list/report-list.component';
import { dayWindow } from '../../gateway-values';
import { type MedicalCardholder, MedicalCardholderServer } from '../../medical-cardholder.server';
import {
  type CheckedReport,
  type HospitalReport,
  QueryReportsServer,
  type ReportKind,
} from '../../query-reports.server';

/**
 * The lists are never null, so a kind without reports is simply empty.
 */
interface PatientReports extends Record<ReportKind, HospitalReport[]> {
  /** Null for a user who has none. */
  medicalCardInfo: MedicalCardholder | null;
}

const failure = '服务器出错啦~';

/** What the hospital has found in the last three months. Lab reports can be kept on the platform, and interpreted. */
@Component({
  selector: 'query-report-page',
  imports: [AppSharedModule, CardholderNeededComponent, ReportListComponent],
  templateUrl: './query-report.page.html',
})
export class QueryReportPage implements ViewWillEnter {
  private readonly toastUtils = inject(ToastUtils);
  private readonly medicalCardServerApis = inject(MedicalCardholderServer);
  private readonly queryReportsServerApis = inject(QueryReportsServer);
  private readonly underLoading = underLoading();
  private readonly openInterpretation = openInterpretation();
  private readonly userHasChanged = userHasChanged();

  readonly reports = loaded(() => this.load(), { failure });
  lisCheckeds: CheckedReport[] = [];

  /** The ticks stay on the way back; whoever had no cardholder that the hospital knows may have one by now. */
  ionViewWillEnter(): void {
    // The user check comes first, so it runs on every entry. After that, a loaded cardholder with
    // a hospital number is enough to stay; on the first entry, or with no such number, the page
    // loads.
    if (!this.userHasChanged() && this.reports.value?.medicalCardInfo?.patientId) return;
    // The old ticks may belong to another user's reports, and would otherwise still be sent after
    // the reload.
    this.lisCheckeds = [];
    void this.reports.refresh();
  }

  changeActive(type: ReportKind, checkeds: CheckedReport[]): void {
    // Saving and interpreting are for lab reports; ticks of the other kinds are dropped here.
    if (type === 'lis') this.lisCheckeds = checkeds;
  }

  async updateReports(): Promise<void> {
    if (!this.isAnyTicked('请选择保存的报告单')) return;
    const lis = this.lisCheckeds;
    const reply = await this.underLoading(() => this.queryReportsServerApis.updateReports({ lis }), { failure });
    // An undefined reply means that the request did not succeed, so nothing is reported as saved.
    // A null reply does count as saved, and gets the default text.
    if (reply !== undefined) void this.toastUtils.showToast(reply?.msg || '保存成功');
  }

  async interpretationReports(): Promise<void> {
    if (!this.isAnyTicked('请选择解读的报告单')) return;
    const lis = this.lisCheckeds;
    // The two texts cover different outcomes: empty is for a reply without anything to open,
    // failure for a request that went wrong.
    await this.openInterpretation(() => this.queryReportsServerApis.interpretationInternetHospitalReportDate({ lis }), {
      empty: '未获取到记录详情~',
      failure,
    });
  }

  /**
   * Tells the user what to tick when nothing is, and gives the caller the answer to stop on.
   */
  private isAnyTicked(otherwise: string): boolean {
    if (!this.lisCheckeds.length) void this.toastUtils.showToast(otherwise);
    return this.lisCheckeds.length > 0;
  }

  private load(): Observable<PatientReports> {
    // With no cardholder, or one the hospital has no number for, the result is three empty lists
    // and no hospital request. The cardholder is kept in it, because the next entry decides by its
    // number whether to load again.
    return this.medicalCardServerApis.firstCardholder().pipe(
      switchMap((holder) => {
        // The number is handed over separately because the check narrows it to a present one,
        // which the query's type requires.
        if (holder?.patientId) return this.queryAllReports(holder, holder.patientId);
        return of({ medicalCardInfo: holder, lis: [], mis: [], ris: [] });
      }),
    );
  }

  private queryAllReports(medicalCardInfo: MedicalCardholder, patid: Id): Observable<PatientReports> {
    const { name: hzxm } = medicalCardInfo;
    // The negative count makes the window end today: on 1 March 2024 it runs from 20231202 to
    // 20240301.
    return this.queryReportsServerApis.queryAllReports({ hzxm, patid, ...dayWindow(-90), jzlb: 1 }).pipe(
      map((answer) => ({
        medicalCardInfo,
        lis: answer?.lis?.lisList ?? [],
        mis: answer?.mis?.misList ?? [],
        ris: answer?.ris?.risList ?? [],
      })),
    );
  }
}
