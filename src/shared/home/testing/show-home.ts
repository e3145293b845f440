import type { Type } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { ENVIRONMENT, type Environment } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { type Opened, type Scene, readText, setStage } from '@core/testing/stage';

/** How everybody opens the own record: as its owner, who may change everything. */
export const ownRecordOf = (userId: number) => ({
  healthRecordPageState: {
    healthRecordUserId: userId,
    viewerRoleType: 'patient',
    permissionUserAccount: 2,
    permissionReportIndex: 2,
  },
});

interface HomeScene extends Scene {
  /** A production build unless it says otherwise. */
  build?: Partial<Environment>;
}

/** Shows a home, whose tiles may also open addresses outside the app. */
export function showHome<T>(page: Type<T>, { build, providers = [], ...scene }: HomeScene) {
  const inAppBrowser = { open: async (url: string) => void stage.opened.push([url]) };
  const stage = setStage(page, {
    ...scene,
    providers: [
      { provide: ENVIRONMENT, useValue: { ...settings.environment, production: true, ...build } },
      { provide: InAppBrowserService, useValue: inAppBrowser },
      ...providers,
    ],
  });
  const { fixture, element, opened } = stage;

  return Object.assign(stage, {
    /** Taps every tile, or whatever else the selector finds; gives their texts, each with what it opened. */
    async tapAll(selector = '.tile') {
      const rows: [text: string, ...opened: Opened | []][] = [];
      for (const item of element.querySelectorAll<HTMLElement>(selector)) {
        opened.length = 0;
        item.click();
        await fixture.whenStable();
        rows.push([readText(item), ...(opened[0] ?? [])]);
      }
      return rows;
    },
  });
}
