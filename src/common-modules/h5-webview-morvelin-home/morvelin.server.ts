/*
 * Three requests for the home page, all built on the helpers of ServerApis.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { UserDetailInfo } from '@core/login/user-detail-info';
import type { RadarChartDetail } from '@shared/health-record/server/health-record.server';
import type { LabDiagnosisResult, MainDoctor } from '@shared/lab-diagnosis/lab-diagnosis';

@Injectable()
export class MorvelinServerApis extends ServerApis {
  /**
   * Goes through data, so the caller gets the detail itself and not a reply around it.
   */
  getRadarChartDetail(userId: UserDetailInfo['userId']) {
    return this.data<RadarChartDetail>('PUT', 'k', 'healthApp/healthRecordsIndexPage', { userId });
  }

  /**
   * Gives the whole reply, whose data may be null, so the caller unpacks it.
   */
  myMainDoctorId() {
    return this.reply<MainDoctor | null>('POST', 'h', 'user/myMainDoctorId');
  }

  /** The server judges the lab values of the signed-in user. */
  diagnosisByLeboratory() {
    return this.reply<LabDiagnosisResult>('POST', 'm', 'diagnosis/read/diagnosisByLeboratory');
  }
}
