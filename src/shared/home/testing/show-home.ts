import type { Provider, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { ENVIRONMENT, type Environment } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import type { RequestDescription, ServerReply } from '@core/http/server-reply';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { HistoryStack } from '@core/navigation/history-stack';
import { StateService } from '@core/state/state.service';
import { type Observable, of } from 'rxjs';

/** An address of the app, or a web address, with the parameters it was opened with. */
export type Opened = [url: string, params?: object];

/** How everybody opens the own record: as its owner, who may change everything. */
export const ownRecordOf = (userId: number) => ({
  healthRecordPageState: {
    healthRecordUserId: userId,
    viewerRoleType: 'patient',
    permissionUserAccount: 2,
    permissionReportIndex: 2,
  },
});

interface Circumstances {
  user?: UserDetailInfo;
  /** A production build unless it says otherwise. */
  build?: Partial<Environment>;
  /** What the platform answers; without it every reply is empty. */
  reply?: (request: RequestDescription) => Observable<ServerReply>;
  providers: Provider[];
}

/** What an element says, without the places where its words may break. */
export const textOf = ({ textContent }: Element) => textContent!.replaceAll('\u200b', '').replace(/\s+/g, ' ').trim();

/** Shows a home with nothing behind it but what a test says. */
export function showHome<T>(page: Type<T>, { user = {}, build, reply, providers }: Circumstances) {
  const opened: Opened[] = [];
  const open = async (url: string, params?: object) => void opened.push(params ? [url, params] : [url]);
  TestBed.configureTestingModule({
    providers: [
      ...providers,
      { provide: ENVIRONMENT, useValue: { ...settings.environment, production: true, ...build } },
      { provide: AppNavController, useValue: { push: open, startModule: open, historyStack: new HistoryStack() } },
      { provide: InAppBrowserService, useValue: { open } },
      { provide: HttpClientZelkorin, useValue: { request: reply ?? (() => of({ httpCode: 200, data: {} })) } },
    ],
  });
  const stateService = TestBed.inject(StateService);
  stateService.updateState(userDetailInfoState.stateName, user);
  const fixture = TestBed.createComponent(page);
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;

  return {
    fixture,
    element,
    opened,
    stateService,
    /** Taps every tile, or whatever else the selector finds; gives their texts, each with what it opened. */
    async tapAll(selector = '.tile') {
      const rows: [text: string, ...opened: Opened | []][] = [];
      for (const item of element.querySelectorAll<HTMLElement>(selector)) {
        opened.length = 0;
        item.click();
        await fixture.whenStable();
        rows.push([textOf(item), ...(opened[0] ?? [])]);
      }
      return rows;
    },
  };
}
