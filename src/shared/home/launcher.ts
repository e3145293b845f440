import { Injectable, Injector, inject, runInInjectionContext } from '@angular/core';
import type { Environment } from '@core/environment/environment';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { type UserDetailInfo, UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { tellFailure } from '@core/overlays/tell-failure';
import { StateService } from '@core/state/state.service';
import type { homeTiles } from '@theme/home-tiles';
import { defer } from 'rxjs';

interface Destination {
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
  private readonly stateService = inject(StateService);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly tellFailure = tellFailure();
  private readonly injector = inject(Injector);

  /** Opens what the key names among the tiles and the other entries, if anything; resolves once its page is there. */
  async launch(key: string, menus: LauncherMenu[], otherEntries: LauncherEntry[] = []): Promise<void> {
    const entries = [...menus.flatMap(({ tiles }) => tiles), ...otherEntries];
    const opens = entries.find((entry) => entry.key === key)?.opens;
    if (!opens) return;
    if (typeof opens === 'string') {
      await this.appNavCtrl.startModule(opens);
      return;
    }
    const user = await this.signedInUser();
    if (!user) return;
    const { url, params } = opens(user);
    await this.appNavCtrl.startModule(url, params);
  }

  /** Right after a login the user's details may still be on their way, or have failed to come. */
  private async signedInUser(): Promise<UserDetailInfo | undefined> {
    const known = this.stateService.getState(userDetailInfoState.stateName);
    if (known.userId) return known;
    // Loaded here, since the first screen has no use for it.
    const { whileLoading } = await import('@core/overlays/under-loading');
    const underOverlay = runInInjectionContext(this.injector, whileLoading);
    try {
      return await underOverlay(defer(() => this.loginStateProvider.user()));
    } catch (error) {
      this.tellFailure(error, { failure: '加载失败，请检查网络后重试' });
      return undefined;
    }
  }
}
