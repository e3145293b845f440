import { Injectable, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';

declare global {
  interface Window {
    /** Settings and operations of the click statistics' script. */
    _mtac?: object;
    MtaH5?: { clickStat(...report: unknown[]): void };
  }
}

/** Reports clicks to the statistics service, in production builds only. */
@Injectable({ providedIn: 'root' })
export class PingJsService {
  private readonly environment = inject(ENVIRONMENT);

  isActive(): boolean {
    return this.environment.production && !this.environment.prePublish;
  }

  /** Loads the service's script for one of its sites. */
  init({ sid, cid }: { sid: string; cid: string }): void {
    if (!this.isActive()) return;
    window._mtac = {};
    const script = document.createElement('script');
    script.src = settings.statisticsScriptUrl;
    script.setAttribute('name', 'MTAH5');
    script.setAttribute('sid', sid);
    script.setAttribute('cid', cid);
    document.querySelector('script')?.before(script);
  }

  clickStat(...report: unknown[]): void {
    if (this.isActive()) setTimeout(() => this.send(report, true));
  }

  /** The script may still be loading, so a report that fails is tried once more. */
  private send(report: unknown[], again: boolean): void {
    try {
      if (!window.MtaH5) throw new Error('the statistics script is not loaded');
      window.MtaH5.clickStat(...report);
    } catch (error) {
      if (again) setTimeout(() => this.send(report, false), 500);
      else console.warn('PingJsService.clickStat', error);
    }
  }
}
