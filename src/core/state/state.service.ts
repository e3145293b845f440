import { Injectable, inject } from '@angular/core';
import { BehaviorSubject, Observable, map } from 'rxjs';
import { appStates } from './app-states';
import { LocalStorageBase } from './local-storage';
import type { StateConfig, StateName } from './state-config';

interface PooledState {
  config: StateConfig<unknown>;
  channel: BehaviorSubject<unknown>;
}

/** The few values that many pages share. The store owns them: it hands out copies and keeps copies. */
@Injectable({
  providedIn: 'root',
  useFactory: () => new StateService(inject(LocalStorageBase), appStates),
})
export class StateService {
  private readonly statePool = new Map<string, PooledState>();
  private inited = false;

  constructor(
    private readonly storage: LocalStorageBase,
    readonly stateConfigList: readonly StateConfig<unknown>[],
  ) {}

  getState<T>(name: StateName<T>): T {
    return copyValue(this.find(name).channel.value) as T;
  }

  /** Replaces the whole value; to change one field, change a copy and write that back. */
  updateState<T>(name: StateName<T>, value: T): void {
    const { config, channel } = this.find(name);
    channel.next(copyValue(value));
    // A subscriber may have written the state meanwhile.
    if (config.useStorage) this.storage.setItem(config.stateName, channel.value);
  }

  /** The current value at once, then every later one. */
  subscribeState<T>(name: StateName<T>): Observable<T> {
    return this.find(name).channel.pipe(map((value) => copyValue(value) as T));
  }

  clearState(): void {
    console.log('not implemented');
  }

  private find(name: string): PooledState {
    if (!this.inited) this.initStates();
    const state = this.statePool.get(name);
    if (!state) throw new Error('StateService: unknown state.');
    return state;
  }

  private initStates() {
    this.inited = true;
    for (const config of this.stateConfigList) {
      if (this.statePool.has(config.stateName)) {
        console.error('StateService: dupplicate state', `"${config.stateName}"`, 'define, overwrite');
      }
      const stored = config.useStorage ? this.storage.getItem(config.stateName) : null;
      this.statePool.set(config.stateName, { config, channel: new BehaviorSubject(stored ?? config.defaultValue) });
    }
  }
}

function copyValue(value: unknown): unknown {
  return typeof value === 'object' && value !== null ? { ...value } : value;
}
