import { Injectable, inject } from '@angular/core';
import type { Environment } from '@core/environment/environment';
import { type UserDetailInfo, UserRoleType } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { homeTiles } from '@theme/home-tiles';

export interface Destination {
  url: string;
  params?: object;
}

/** Something that a home opens, named by a key. */
export interface LauncherEntry {
  key: string;
  /** An address, or what becomes of it for the signed-in user. Left out where the launcher opens nothing. */
  opens?: string | ((user: UserDetailInfo) => Destination);
}

export interface LauncherTile extends LauncherEntry {
  /** Also says how the tile is drawn. */
  key: keyof typeof homeTiles;
  text: string;
  /** Carries the corner mark "new". */
  isNew?: boolean;
  /** Absent from production builds. */
  inDevelopment?: boolean;
  /** Shown to doctors, to assistants and to whoever has not chosen a role yet. */
  notForPatients?: boolean;
}

export interface LauncherMenu {
  title: string;
  tiles: LauncherTile[];
}

/** The menus as this user sees them in this build. */
export function menusFor(menus: LauncherMenu[], { roleType }: UserDetailInfo, { production }: Environment) {
  const isPatientOrNobody = !roleType || roleType === UserRoleType.Patient;
  return menus.map((menu) => ({
    ...menu,
    tiles: menu.tiles.filter(
      (tile) => !(tile.inDevelopment && production) && !(tile.notForPatients && isPatientOrNobody),
    ),
  }));
}

/** The questions that the user answers or has asked, by role. */
export function ownQuestions({ roleType }: UserDetailInfo): Destination {
  return { url: 'group/question-list', params: { viewerRole: roleType } };
}

/** Opens what the homes' tiles name. */
@Injectable({ providedIn: 'root' })
export class Launcher {
  private readonly appNavCtrl = inject(AppNavController);

  /** Opens what the key names among the tiles and the other entries, if anything; resolves once its page is there. */
  async launch(
    key: string,
    user: UserDetailInfo,
    menus: LauncherMenu[],
    otherEntries: LauncherEntry[] = [],
  ): Promise<void> {
    const entries = [...menus.flatMap(({ tiles }) => tiles), ...otherEntries];
    const opens = entries.find((entry) => entry.key === key)?.opens;
    if (!opens) return;
    const { url, params }: Destination = typeof opens === 'string' ? { url: opens } : opens(user);
    await this.appNavCtrl.startModule(url, params);
  }
}
