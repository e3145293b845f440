import { Injectable } from '@angular/core';
import { userChanges } from '@core/login/session';

/** Hands a value to the next page where a page goes through the router itself. The value can be read once. */
@Injectable({ providedIn: 'root' })
export class RouterParamService {
  private cache: Record<string, unknown> = {};
  private cacheForDefault: unknown = null;

  constructor() {
    userChanges().subscribe(() => this.forget());
  }

  setParam(value: unknown, key?: string): void {
    if (key) this.cache[key] = value;
    else this.cacheForDefault = value;
  }

  /** Null when there is none. Reading any value forgets all of them. */
  getParam<T = unknown>(key?: string): T | null {
    const value = key ? this.cache[key] : this.cacheForDefault;
    this.forget();
    return (value ?? null) as T | null;
  }

  private forget(): void {
    this.cache = {};
    this.cacheForDefault = null;
  }
}
