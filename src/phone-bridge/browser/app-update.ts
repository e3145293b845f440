/*
 * Plays the phone's updater: it loads the version file, compares its version with the one in the
 * settings and asks the user only when the file's is newer. Nothing is installed; agreeing just
 * writes the new number into the shared settings, so the next check of the same file finds the app
 * up to date.
 */
import type { AppUpdatePlugin } from '../phone-bridge';
import { ask } from './dialog';
import type { PhoneStandInSettings } from './steering';

const upToDate = 202;
const updated = 200;

export function appUpdate(settings: PhoneStandInSettings): AppUpdatePlugin {
  return {
    async checkAppUpdate(versionUrl) {
      const reply = await fetch(versionUrl);
      const version = /<version>(.*?)<\/version>/s.exec(await reply.text())?.[1]?.trim();
      if (!reply.ok || !version) throw new Error(`No version file at ${versionUrl}`);
      if (!isNewer(version, settings.versionNumber)) return { code: upToDate };

      const install = await ask({
        from: '手机',
        title: `发现新版本 ${version}`,
        text: `当前版本 ${settings.versionNumber}`,
        choices: [
          { label: '立即更新', value: true },
          { label: '以后再说', value: false },
        ],
      });
      if (install) settings.versionNumber = version;
      return { code: updated };
    },
  };
}

/** Compares part by part; a missing part counts as 0. */
function isNewer(version: string, installed: string) {
  const ours = installed.split('.').map(Number);
  const theirs = version.split('.').map(Number);
  const length = Math.max(ours.length, theirs.length);
  // For 1.10 against an installed 1.9.9 the steps are 0, 1 and -9; the first that is not 0
  // decides, so it is newer. 1.2.0 against 1.2 has only zeros, finds nothing and is not newer.
  const first = Array.from({ length }, (_, part) => (theirs[part] ?? 0) - (ours[part] ?? 0)).find((step) => step !== 0);
  return first !== undefined && first > 0;
}
