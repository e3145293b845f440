import { ChangeDetectorRef, Component, ElementRef, ViewChild, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { settings } from '@core/environment/settings';
import { mapAroundUser } from '@core/map/map-around-user';
import type { Place } from '@core/map/map-script';
import type { WebMap } from '@core/map/web-map';
import { untilClosed } from '@core/navigation/until-closed';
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
export class BaiduMapPage implements ViewDidEnter {
  private readonly inAppBrowser = inject(InAppBrowserService);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly untilClosed = untilClosed();
  private readonly mapAroundUser = mapAroundUser();
  @ViewChild('map') private readonly mapElement!: ElementRef<HTMLElement>;
  @ViewChild('placeWindow') private readonly placeWindow!: ElementRef<HTMLElement>;

  /** The place that the map's window tells about. */
  place?: Place;
  private map?: WebMap;

  /** Without places nearby the map shows where the user is, and that is all. */
  async ionViewDidEnter(): Promise<void> {
    if (this.map) return;
    const around = await this.mapAroundUser(this.mapElement.nativeElement);
    if (!around) return;
    this.map = around.map;
    const onTap = (place: Place) => this.openPlace(place);
    await this.untilClosed(this.map.findNearby({ keywords, point: around.point, pageSize: 20, onTap }));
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
