import { Injectable, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { type Id, required } from '@core/http/server-reply';
import { CommonLoginServerApis } from '@core/login/common-login.server';
import { UserHasLeft, userLeaves } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { type JMessage, type JMessageAccount, type JMessagePlugin, phoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { SeminarSession } from './seminar-session';

const HISTORY = 10;

/** Brings the user into the discussion groups of consultations, which the phone's messaging service holds. */
@Injectable({ providedIn: 'root' })
export class SeminarProvider {
  private readonly stateService = inject(StateService);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);
  private visits = 0;
  /** A web page has no messaging service, nor have some phones. */
  readonly isAvailable = !!phoneBridge().jmessage;

  constructor() {
    userLeaves().subscribe(() => this.visits++);
  }

  /** Once a run, before anybody joins a group. A phone without the service can do everything else. */
  async start(): Promise<void> {
    try {
      await this.jmessage.init({ isOpenMessageRoaming: true });
      await this.jmessage.setDebugMode({ enable: true });
    } catch (error) {
      console.warn('no messaging service', error);
    }
  }

  /**
   * Fails when the service knows neither the user nor the group. The phone stays logged in until the user leaves, which may
   * be before the service has answered.
   */
  async initJMessage(groupId: Id): Promise<SeminarSession> {
    const { visits } = this;
    await this.jmessage.login(await this.generateJMessageAccount());
    if (visits !== this.visits) {
      await this.jmessage.logout();
      throw new UserHasLeft();
    }
    const { messagingAppKey: appKey } = settings;
    await this.jmessage.createConversation({ type: 'group', groupId: String(groupId), appKey });
    return new SeminarSession(this.jmessage, groupId);
  }

  /** The last messages, oldest first. */
  async loadHistory(groupId: Id): Promise<JMessage[]> {
    const { messagingAppKey: appKey } = settings;
    try {
      const page = { type: 'group', appKey, groupId, from: 0, limit: HISTORY } as const;
      return [...(await this.jmessage.getHistoryMessages(page))].reverse();
    } catch (error) {
      console.warn('loadHistory', error);
      return [];
    }
  }

  /** The server gives the password each time; the phone keeps none. */
  private async generateJMessageAccount(): Promise<JMessageAccount> {
    const { jmessageUsername } = this.stateService.getState(userDetailInfoState.stateName);
    const detail = await firstValueFrom(this.commonLoginServerApis.userDetailInfo());
    return { username: required(jmessageUsername), password: required(detail?.jmessagePassword) };
  }

  private get jmessage(): JMessagePlugin {
    return required(phoneBridge().jmessage);
  }
}
