import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, Refusal, type ServerReply } from '@core/http/server-reply';
import { map } from 'rxjs';

/** Whoever asks: a household that employs somebody, or the domestic worker. */
export enum InquireRoleType {
  Employer = 1,
  Nurse = 2,
}

export interface Certificate {
  reportId?: Id;
  /** Its number. */
  tjbh?: string;
  /** Its date. */
  tjrq?: string;
  /** The signed document, on the file host. */
  reportSignUrl?: string;
}

export interface ExaminationReport {
  reportId: Id;
  /** The hospital. */
  yymc: string;
  tjrq: string;
}

export interface WorkerReports {
  latestReport?: Certificate | null;
  reportList?: ExaminationReport[] | null;
}

/** One thing that was examined, with its conclusion. */
export interface ExaminationItem {
  xmmc: string;
  xmjgName?: string | null;
  indexs?: ExaminationIndex[] | null;
}

interface ExaminationIndex {
  zxmmc: string;
  zxmjg: string;
  /** Its unit. */
  zxmdw?: string | null;
  /** What is normal. */
  zxmckz?: string | null;
}

interface WorkerQuery {
  name: string;
  /** The identity number. */
  sfzh: string;
  phone: string;
  code: string;
}

@Injectable({ providedIn: 'root' })
export class InquireQuestionnaireServer extends ServerApis {
  getReportByEmployer(form: Pick<WorkerQuery, 'name' | 'sfzh'>) {
    return this.data<Certificate>('POST', 'p', 'api/getReportByEmployer', form);
  }

  getReportListByNurse(form: WorkerQuery) {
    return this.dataOrRefusal<WorkerReports>('POST', 'p', 'api/getReportListByNurse', form);
  }

  getReportDetailByReportId(reportId: Id) {
    return this.data<{ templates?: ExaminationItem[] | null }>('POST', 'p', 'api/getReportDetailByReportId', {
      reportId,
    });
  }

  /** Here the reply's own `code` says whether the mail is on its way. */
  sendReportEmail(params: { reportId?: Id; email: string }) {
    return this.reply('POST', 'p', 'api/sendReportEmail', params).pipe(
      map((reply: ServerReply & { code?: number | string }) => {
        if (Number(reply.code) !== 200) throw new Refusal({ msg: reply.msg });
        return reply;
      }),
    );
  }
}
