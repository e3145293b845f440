import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { ListedDoctor, PublicFlag } from './health-permission';

/** Who may look at the user's health record. */
@Injectable({ providedIn: 'root' })
export class HealthPermissionServer extends ServerApis {
  /** Of one community, or of all. */
  getJoinCircleDoctorList(circleId?: Id) {
    return this.rows<ListedDoctor>('PUT', 'h', 'health/getJoinCircleDoctorList', { circleId });
  }

  /** `doctorIds` are joined by ",". */
  setHealthPublicByDoctors(params: { doctorIds: string; publicFlag: PublicFlag }) {
    return this.reply('PUT', 'h', 'health/setHealthRecordPublic', params);
  }

  /** Whether the doctors of the circles that the user follows may look at it. */
  getSocialHealthAuthentication() {
    return this.data<{ authentication: boolean }>('POST', 'e', 'userCommon/getSocialHealthAuthentication');
  }

  setHealthAuthentication(params: { socialCircleOpen: boolean }) {
    return this.reply('POST', 't', 'me/setHealthAuthentication', params);
  }
}
