import { Directive, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { RecordPage } from '../../record.page';
import { IndexReportServerApis } from './index-report.server';

/** A page on which the user chooses what kind of report to enter. */
@Directive()
export abstract class NewReportPage extends RecordPage {
  readonly indexReportServerApis = inject(IndexReportServerApis);
  private readonly toastUtils = inject(ToastUtils);

  /** The server names templates that have no indexes yet, all with the id 0. */
  async createReport(examTemplateId: Id): Promise<void> {
    if (Number(examTemplateId) === 0) {
      void this.toastUtils.showToast('该报告单模板数据正在完善中，敬请期待');
      return;
    }
    const options = { examTemplateIdList: [examTemplateId] };
    await this.openRecordPage('health-record/index-report/report-update', { options });
  }
}
