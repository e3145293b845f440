import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { BaseLocalStorage } from './local-storage';
import { StateService } from './state.service';

/**
 * What a user leaves on the phone for the next time, such as a form with somebody's identity number. Whoever else logs in
 * here does not find it.
 */
@Injectable({ providedIn: 'root' })
export class OwnStorage {
  private readonly storage = inject(BaseLocalStorage);
  private readonly stateService = inject(StateService);

  /** Earlier versions of the app did not say whose it was. */
  getItem<T>(name: string): T | null {
    const owner = this.storage.getExtras<{ userId?: Id }>(name)?.userId;
    return owner === undefined || String(owner) === String(this.userId) ? this.storage.getItem<T>(name) : null;
  }

  setItem(name: string, value: unknown): boolean {
    return this.storage.setItem(name, value, { userId: this.userId });
  }

  removeItem(name: string): boolean {
    return this.storage.removeItem(name);
  }

  private get userId(): Id | undefined {
    return this.stateService.getState(userDetailInfoState.stateName).userId;
  }
}
