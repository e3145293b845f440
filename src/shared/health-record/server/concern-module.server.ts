import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { map } from 'rxjs';

export interface ConcernModuleName {
  id: Id;
  name: string;
}

export interface ConcernModuleElement {
  /** "4" carries an operation's id in `elementValue`, "1" links the immunization programmes, "5" the treatments. */
  type: string;
  elementName: string;
  elementValue: string;
  indexId?: Id;
}

export interface ConcernModule extends ConcernModuleName {
  concernTypeModuleElementList?: ConcernModuleElement[] | null;
}

@Injectable({ providedIn: 'root' })
export class ConcernModuleApis extends ServerApis {
  getModuleList(healthRecordUserId: OwnerId) {
    return this.rows<ConcernModuleName>('PUT', 'k', 'concernTypeModule/read/list', { healthRecordUserId });
  }

  /** Without a module's id the server chooses the one that fits the record. */
  getModuleDetail(healthRecordUserId: OwnerId, concernTypeModuleId?: Id) {
    return this.data<{ concernTypeModule?: ConcernModule | null }>(
      'POST',
      'k',
      'concernTypeModuleElement/concernTypeModuleElementPage',
      { healthRecordUserId, concernTypeModuleId },
    ).pipe(map((data) => data?.concernTypeModule ?? null));
  }
}
