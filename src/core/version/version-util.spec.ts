/*
 * Tests the version comparison with a bridge object put on window and Angular's HTTP testing
 * backend, so neither a phone nor a server takes part. The bridge has to be in place before the
 * check is subscribed to, because the installed version is read at that moment.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { PhoneBridge } from '@phone-bridge/phone-bridge';
import { firstValueFrom } from 'rxjs';
import { VersionUtil } from './version-util';

describe('VersionUtil', () => {
  const install = (version: string) => {
    window.phoneBridge = { appVersion: { getVersionNumber: async () => version } } as unknown as PhoneBridge;
  };

  beforeEach(() => TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] }));
  afterEach(() => delete window.phoneBridge);

  // Parts are padded to four digits and compared as text: "00010002…" sorts before "00010010", so
  // 1.2.3 is older than 1.10. "00010002" is only the beginning of "000100020000", so 1.2 counts as
  // older than 1.2.0.
  it.each([
    ['2.0.0', '2.0.0', true],
    ['1.2.3', '1.10', false],
    ['1.10', '1.9.9', true],
    ['1.2', '1.2.0', false],
  ])('takes an installed %s beside an offered %s for the latest: %s', async (installed, offered, lastVersion) => {
    install(installed);
    const file = `<update>\r\n<version>\n  ${offered}\r\n</version><url>app.apk</url></update>`;
    const check = await firstValueFrom(TestBed.inject(VersionUtil).compareVersion(file));
    expect(check).toEqual({ version: offered, url: 'app.apk', lastVersion });
  });

  it('asks for the version file alone, and fails on a page that is none', async () => {
    install('1.0.0');
    // Subscribes at once, so the request is already waiting when expectOne looks for it.
    const check = firstValueFrom(TestBed.inject(VersionUtil).isLatestVersion('/c/'));
    const call = TestBed.inject(HttpTestingController).expectOne('/c/');
    expect(call.request).toMatchObject({ body: null, withCredentials: false });
    call.flush('<html>Sign in to this hotspot</html>');
    await expect(check).rejects.toThrow('version');
  });
});
