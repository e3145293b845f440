import { Injectable } from '@angular/core';

/** Hands a value to the next page where a page goes through the router itself. The value can be read once. */
@Injectable({ providedIn: 'root' })
export class RouterParamService {
  private cache: Record<string, unknown> = {};
  private cacheForDefault: unknown = null;

  setParam(value: unknown, key?: string): void {
    if (key) this.cache[key] = value;
    else this.cacheForDefault = value;
  }

  /** Null when there is none. Reading any value forgets all of them. */
  getParam<T = unknown>(key?: string): T | null {
    const value = key ? this.cache[key] : this.cacheForDefault;
    this.cache = {};
    this.cacheForDefault = null;
    return (value ?? null) as T | null;
  }
}
