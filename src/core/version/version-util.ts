import { HttpClient, HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { UNEXAMINED } from '@core/http/request-marks';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import { type Observable, defer, map, switchMap } from 'rxjs';

export interface VersionCheck {
  /** The version that the server offers, and where it lies. */
  version: string;
  url: string;
  /** Whether the installed version is at least as new. */
  lastVersion: boolean;
}

/** The code with which the phone's update says that there is nothing newer. */
export const ALREADY_LATEST = 202;

/** Compares the installed app with the one that the version file on the server offers. */
@Injectable({ providedIn: 'root' })
export class VersionUtil {
  private readonly httpClient = inject(HttpClient);

  getVersion(): Observable<string> {
    return defer(() => phoneBridge().appVersion.getVersionNumber());
  }

  getVersionCode(): Observable<string> {
    return defer(() => phoneBridge().appVersion.getVersionCode());
  }

  isLatestVersion(address = settings.serverBaseAddresses.d): Observable<VersionCheck> {
    return this.httpClient
      .get(address, { responseType: 'text', context: new HttpContext().set(UNEXAMINED, true) })
      .pipe(switchMap((file) => this.compareVersion(file)));
  }

  /** Fails when the text is no version file. */
  compareVersion(versionFile: string): Observable<VersionCheck> {
    return defer(() => {
      const version = elementOf(versionFile, 'version');
      const url = elementOf(versionFile, 'url');
      return this.getVersion().pipe(
        map((installed) => ({
          version,
          url,
          lastVersion: this.versionToNum(installed) >= this.versionToNum(version),
        })),
      );
    });
  }

  /** The version as a text that sorts as versions do: "1.10" becomes "00010010". */
  versionToNum(version: string): string {
    return version
      .split('.')
      .map((part) => part.padStart(4, '0'))
      .join('');
  }

  /** Leaves the update to the phone, which asks, loads and installs. */
  checkAppUpdate(address: string, onSuccess: (result: { code: number }) => void, onFailure: () => void): void {
    phoneBridge().appUpdate.checkAppUpdate(address).then(onSuccess, onFailure);
  }
}

function elementOf(xml: string, name: string): string {
  const content = new RegExp(`<${name}>(.*?)</${name}>`).exec(xml.replace(/[\r\n]/g, ''))?.[1];
  if (content === undefined) throw new Error(`VersionUtil: the version file has no <${name}>`);
  return content.trim();
}
