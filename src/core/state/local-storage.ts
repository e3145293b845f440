import { Injectable, inject } from '@angular/core';

/** Key-value storage that outlives the app's run. */
@Injectable({ providedIn: 'root', useFactory: () => inject(BaseLocalStorage) })
export abstract class LocalStorageBase {
  abstract getItem<T>(name: string): T | null;
  abstract setItem(name: string, value: unknown, extras?: unknown): boolean;
  abstract removeItem(name: string): boolean;
  abstract clear(): void;
}

const KEY_PREFIX = 'zelkorin_client-';

/** The web view's local storage, under a prefix of the app's own. */
@Injectable({ providedIn: 'root' })
export class BaseLocalStorage extends LocalStorageBase {
  constructor() {
    super();
    try {
      // Some web views have none, and where the user has blocked it even this question fails.
      void localStorage.length;
    } catch {
      console.warn('localStorage not available');
    }
  }

  getItem<T>(name: string): T | null {
    return this.read<{ value?: T }>(name)?.value ?? null;
  }

  /** What was stored beside the value. */
  getExtras<T>(name: string): T | null {
    return this.read<{ extras?: T }>(name)?.extras ?? null;
  }

  setItem(name: string, value: unknown, extras?: unknown): boolean {
    if (!name) return false;
    try {
      localStorage.setItem(KEY_PREFIX + name, JSON.stringify({ value, extras }));
      return true;
    } catch (error) {
      console.warn('BaseLocalStorage.setItem', error);
      return false;
    }
  }

  removeItem(name: string): boolean {
    try {
      localStorage.removeItem(KEY_PREFIX + name);
      return true;
    } catch (error) {
      console.warn('BaseLocalStorage.removeItem', error);
      return false;
    }
  }

  /** Of all that is stored. */
  get names(): string[] {
    try {
      const keys = Object.keys(localStorage).filter((key) => key.startsWith(KEY_PREFIX));
      return keys.map((key) => key.slice(KEY_PREFIX.length));
    } catch {
      return [];
    }
  }

  clear(): void {
    for (const name of this.names) this.removeItem(name);
    console.log('%clocalStorage data cleared.', 'color: #009030; font-weight: bold;');
  }

  private read<T>(name: string): T | null {
    try {
      return JSON.parse(localStorage.getItem(KEY_PREFIX + name) ?? 'null') as T | null;
    } catch {
      return null;
    }
  }
}
