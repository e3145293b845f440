import { DestroyRef, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { untilClosed } from '@core/navigation/until-closed';
import { pageOverlay } from '@core/overlays/loading-overlay';
import { ToastUtils } from '@core/overlays/toast-utils';
import { firstValueFrom, of } from 'rxjs';
import type { MapPoint } from './map-script';
import { type WebMap, WebMaps } from './web-map';

interface MapAroundUser {
  map: WebMap;
  point: MapPoint;
}

/**
 * Draws the map on which a page shows what is near the user:
 *
 *     private readonly mapAroundUser = mapAroundUser();
 *
 *     async ionViewDidEnter() {
 *       const around = await this.mapAroundUser(this.mapElement.nativeElement);
 *       if (around) await around.map.findNearby({ keywords: '药店|药房', point: around.point, pageSize: 3 });
 *     }
 *
 * Where the user cannot be found, or the map service not be reached, it says so and closes the page. What has failed while
 * another page covered this one is tried again once that has gone. The map takes its size from the page, and goes with it.
 * A page that shows more than the map leaves out the overlay. The failure is told for 2000 ms, or `toldFor`.
 */
export function mapAroundUser({ overlay, toldFor = 2000 }: { overlay?: false; toldFor?: number } = {}): (
  element: HTMLElement,
) => Promise<MapAroundUser | undefined> {
  const webMaps = inject(WebMaps);
  const appNavCtrl = inject(AppNavController);
  const toastUtils = inject(ToastUtils);
  const pageOnScreen = inject(PageOnScreen);
  const whenBack = untilClosed();
  const openOverlay = pageOverlay();
  let map: WebMap | undefined;
  let around: MapAroundUser | null | undefined;
  inject(DestroyRef).onDestroy(() => map?.destroy());

  const locate = async (element: HTMLElement): Promise<MapAroundUser | null> => {
    try {
      map?.destroy();
      map = undefined;
      map = await webMaps.show(element);
      // Not earlier: the map service may not answer, and the user has to get out.
      const closeOverlay = overlay === false ? undefined : openOverlay({ message: '正在开启精度定位，请您稍等' });
      return { map, point: await map.locate().finally(closeOverlay) };
    } catch {
      const isSeen = await firstValueFrom(pageOnScreen.shows(element));
      return !isSeen && (await whenBack(of(true))) ? locate(element) : null;
    }
  };

  const look = async (element: HTMLElement) => {
    around = await whenBack(locate(element));
    if (around === null) {
      appNavCtrl.pop();
      void toastUtils.showToast('很抱歉，当前地图功能无法使用', toldFor, 'bottom');
    }
    return around ?? undefined;
  };

  // The page may be entered again before the user is found.
  let looking: Promise<MapAroundUser | undefined> | undefined;
  return async (element) => around ?? (looking ??= look(element).finally(() => (looking = undefined)));
}
