/*
 * Shows the version of the installed app and lets the user look for a newer one. The page appears
 * at once with placeholder values, which are replaced when the phone has answered. Checking first
 * asks whether this version is the latest and starts the update only if it is not; each outcome
 * handled here is told in a toast.
 */
import { Component, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { ALREADY_LATEST, VersionUtil } from '@core/version/version-util';
import { isAndroid } from '@phone-bridge/phone-bridge';
import { AppSharedModule } from '@shared/app-shared.module';

/** Which version of the app this is, and whether there is a newer one. */
@Component({
  selector: 'about-page',
  imports: [AppSharedModule],
  templateUrl: './about.page.html',
  styleUrl: './about.page.css',
})
export class AboutPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly versionUtils = inject(VersionUtil);
  private readonly untilClosed = untilClosed();

  readonly client = isAndroid() ? 'android' : 'ios';
  /** Until the phone says better. */
  version = '0.0.1';
  versionCode = '100000';

  constructor() {
    // A constructor cannot wait, so the first drawing may still show the defaults.
    void this.setVersion();
  }

  /** Offers the newer version, if there is one. The phone shows it, loads it and installs it. */
  async checkVersion(): Promise<void> {
    const address = settings.serverBaseAddresses.c;
    // No answer ends the check silently, and no update is started.
    const check = await this.untilClosed(this.versionUtils.isLatestVersion(address));
    if (!check) return;
    if (check.lastVersion) return this.toastUtils.showToast('您的版本为最新版本');
    // The phone may still find nothing newer, although the first check did. Only that code is told
    // here; other codes pass without a toast.
    this.versionUtils.checkAppUpdate(
      address,
      ({ code }) => code === ALREADY_LATEST && void this.toastUtils.showToast('您当前的版本号已经是最新'),
      () => void this.toastUtils.showToast('更新失败'),
    );
  }

  navToRules() {
    return this.appNavCtrl.startModule('group/group-rules');
  }

  private async setVersion(): Promise<void> {
    // Both are asked at the same time, and neither field changes until both answers are in.
    const [version, versionCode] = await Promise.all([
      this.untilClosed(this.versionUtils.getVersion()),
      this.untilClosed(this.versionUtils.getVersionCode()),
    ]);
    // Either value may be missing without harming the other: with no version but the code
    // "100200", the page keeps "0.0.1" and shows the new code.
    this.version = version ?? this.version;
    this.versionCode = versionCode ?? this.versionCode;
  }
}
