import { ChangeDetectorRef, Component, ElementRef, type OnDestroy, ViewChild, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { settings } from '@core/environment/settings';
import type { MapPoint, Place } from '@core/map/map-script';
import { type WebMap, WebMaps } from '@core/map/web-map';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewDidEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';

const keywords = '医院|药店|药房|门诊|社区卫生中心|牙医|牙科|齿科';

/** Where to find help or buy a drug nearby. */
@Component({
  selector: 'baidu-map-page',
  imports: [AppSharedModule],
  templateUrl: './baidu-map.page.html',
  styleUrl: './baidu-map.page.css',
})
export class BaiduMapPage implements ViewDidEnter, OnDestroy {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  private readonly inAppBrowser = inject(InAppBrowserService);
  private readonly webMaps = inject(WebMaps);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();
  @ViewChild('map') private readonly mapElement!: ElementRef<HTMLElement>;
  @ViewChild('placeWindow') private readonly placeWindow!: ElementRef<HTMLElement>;

  /** The place that the map's window tells about. */
  place?: Place;
  private map?: WebMap;

  /** The map takes its size from the page, which has one now. */
  async ionViewDidEnter(): Promise<void> {
    if (this.map) return;
    const message = '正在开启精度定位，请您稍等';
    const point = await this.underLoading(() => this.locate().catch(() => null), { message });
    if (point === null) {
      this.appNavCtrl.pop();
      void this.toastUtils.showToast('很抱歉，当前地图功能无法使用', 2000, 'bottom');
    }
    if (point) await this.showNearby(point);
  }

  ngOnDestroy(): void {
    this.map?.destroy();
  }

  private async locate(): Promise<MapPoint> {
    this.map = await this.webMaps.show(this.mapElement.nativeElement);
    return this.map.locate();
  }

  /** Without them the map shows where the user is, and that is all. */
  private async showNearby(point: MapPoint): Promise<void> {
    const cityCode = await this.untilClosed(this.map!.cityCodeAt(point));
    if (!cityCode) return;
    const onTap = (place: Place) => this.openPlace(place);
    await this.untilClosed(this.map!.findNearby({ keywords, point, cityCode, pageSize: 20, onTap }));
  }

  private openPlace(place: Place): void {
    const open = () => {
      this.place = place;
      // The window takes its size from what it holds.
      this.changeDetector.detectChanges();
      this.map!.openWindow(place.location, this.placeWindow.nativeElement);
    };
    this.map!.mark(place.location, open);
    open();
  }

  /** The map service's own page about the place, with the way there. */
  showDetails({ name, location: { lng, lat } }: Place): void {
    const query = `position=${lng},${lat}&name=${encodeURIComponent(name)}&src=mypage&coordinate=gaode&callnative=0`;
    void this.inAppBrowser.open(`${settings.map.pagesUrl}marker?${query}`);
  }
}
