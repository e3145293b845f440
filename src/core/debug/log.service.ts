import { Injectable } from '@angular/core';

/** Logs to the console and keeps what was logged, newest first. */
@Injectable({ providedIn: 'root' })
export class LogService {
  private readonly cache: string[] = [];

  log(value: unknown): void {
    console.log(`%c${value}`, 'color: #F09033; font-weight: bold;');
    this.cache.unshift(textOf(value));
  }

  getCache(): string[] {
    return this.cache;
  }
}

function textOf(value: unknown): string {
  try {
    return JSON.stringify(value) ?? String(value);
  } catch {
    return String(value);
  }
}
