import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { BaseLocalStorage } from './local-storage';
import { StateService } from './state.service';

/** Whoever has not come back to it by then will not, and some of it names people by their identity numbers. */
const KEPT_FOR = 30 * 24 * 60 * 60 * 1000;

/**
 * Earlier versions of the app kept these for whoever logs in next: everybody whom the staff had asked with the phone, by name
 * and identity number, and the staff number under which that was filed.
 */
const NOBODYS = /^(baseInfoColumnList.*|staff)$/;

const keyOf = (name: string, userId: Id) => `${name}@${userId}`;

/**
 * What a user leaves on the phone for the next time, such as a form with somebody's identity number. Whoever else logs in
 * here does not find it, and has entries of the same names. Without a user there is nothing to find, or to leave.
 */
@Injectable({ providedIn: 'root' })
export class OwnStorage {
  private readonly storage = inject(BaseLocalStorage);
  private readonly stateService = inject(StateService);

  getItem<T>(name: string): T | null {
    const key = this.ownKey(name);
    return key ? this.storage.getItem<T>(key) : null;
  }

  setItem(name: string, value: unknown): boolean {
    const key = this.ownKey(name);
    return !!key && this.write(key, value);
  }

  /** For what is no draft: it stays until it is removed. */
  keepItem(name: string, value: unknown): boolean {
    const key = this.ownKey(name);
    return !!key && this.storage.setItem(key, value);
  }

  removeItem(name: string): boolean {
    const key = this.ownKey(name);
    return !!key && this.storage.removeItem(key);
  }

  /** Of all that this user has left. */
  get names(): string[] {
    const { userId } = this;
    const ending = keyOf('', userId ?? '');
    const own = userId === undefined ? [] : this.storage.names.filter((key) => key.endsWith(ending));
    return own.map((key) => key.slice(0, -ending.length));
  }

  /** Once a start of the app. */
  tidyUp(): void {
    for (const name of this.storage.names) {
      const { storedAt, userId } = this.storage.getExtras<{ storedAt?: number; userId?: Id }>(name) ?? {};
      const isOld = storedAt && storedAt < Date.now() - KEPT_FOR;
      if (isOld || NOBODYS.test(name)) this.storage.removeItem(name);
      else if (userId !== undefined) this.takeOver(name, userId);
    }
  }

  private get userId(): Id | undefined {
    return this.stateService.getState(userDetailInfoState.stateName).userId;
  }

  private ownKey(name: string): string | undefined {
    const { userId } = this;
    if (userId === undefined) return undefined;
    this.takeOver(name, userId);
    return keyOf(name, userId);
  }

  /** Earlier versions of the app kept one entry for all users, and at first did not say whose it was. */
  private takeOver(name: string, userId: Id): void {
    const value = this.storage.getItem(name);
    if (value === null || NOBODYS.test(name)) return;
    const owner = this.storage.getExtras<{ userId?: Id }>(name)?.userId ?? userId;
    if (this.write(keyOf(name, owner), value)) this.storage.removeItem(name);
  }

  private write(key: string, value: unknown): boolean {
    return this.storage.setItem(key, value, { storedAt: Date.now() });
  }
}
