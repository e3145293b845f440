import { Injectable, NgZone, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { type MapPoint, type MapScript, type Place, type ServiceMap, loadMapScript } from './map-script';

interface NearbySearch {
  /** What to look for, with "|" between. */
  keywords: string;
  point: MapPoint;
  pageSize: number;
  /** With it, every place found is marked on the map, and a tap on its mark ends here. */
  onTap?: (place: Place) => void;
}

/**
 * The web map service:
 *
 *     const map = await this.webMaps.show(this.element.nativeElement);
 *     const point = await map.locate();
 *     const places = await map.findNearby({ keywords: '药店|药房', point, pageSize: 3 });
 *
 * A page about what is nearby takes `mapAroundUser`.
 */
@Injectable({ providedIn: 'root' })
export class WebMaps {
  private readonly zone = inject(NgZone);

  /** Draws a map into an element. Fails where the service cannot be reached, and when the page has gone meanwhile. */
  async show(element: HTMLElement): Promise<WebMap> {
    const script = await loadMapScript();
    // For `locate`, which then waits for the phone alone.
    await plugin(script, 'AMap.Geolocation');
    // Nobody would take this map away again, and the phone would ask a user who has left where they are.
    if (!element.isConnected) throw new Error('There is no page for the map any more.');
    return new WebMap(script, element, this.zone);
  }
}

export class WebMap {
  private readonly map: ServiceMap;
  private infoWindow?: InstanceType<MapScript['InfoWindow']>;

  constructor(
    private readonly script: MapScript,
    element: HTMLElement,
    private readonly zone: NgZone,
  ) {
    this.map = new script.Map(element, { resizeEnable: true });
  }

  /** Finds the phone and shows it on the map. Fails when the user refuses, without a signal, and after ten seconds. */
  async locate(): Promise<MapPoint> {
    const { event, Geolocation, Pixel } = this.script;
    const control = new Geolocation({
      enableHighAccuracy: true,
      timeout: 10_000,
      buttonPosition: 'RB',
      buttonOffset: new Pixel(10, 20),
      zoomToAccuracy: true,
    });
    return new Promise((resolve, reject) => {
      event.addListener<{ position: MapPoint }>(control, 'complete', ({ position }) => resolve(position));
      event.addListener<{ message?: string }>(control, 'error', ({ message }) => reject(new Error(message)));
      this.map.addControl(control);
      control.getCurrentPosition();
    });
  }

  /** The nearest places within three kilometres; none when the search fails. */
  async findNearby({ keywords, point, pageSize, onTap }: NearbySearch): Promise<Place[]> {
    const cityCode = await this.cityCodeAt(point);
    if (cityCode === null) return [];
    await plugin(this.script, 'AMap.PlaceSearch');
    const { event, PlaceSearch } = this.script;
    const search = new PlaceSearch({ ...(onTap && { map: this.map }), pageSize, city: cityCode });
    return new Promise((resolve) => {
      search.searchNearBy(keywords, [point.lng, point.lat], 3000, (status, result) => {
        if (!isAnswer(status, result)) return resolve([]);
        if (onTap) {
          event.addListener<{ data: Place }>(search, 'markerClick', ({ data }) => this.zone.run(() => onTap(data)));
        }
        resolve(result.poiList?.pois ?? []);
      });
    });
  }

  /** Marks a point. */
  mark(position: MapPoint, onTap: () => void): void {
    const marker = new this.script.Marker({ map: this.map, position });
    this.script.event.addListener(marker, 'click', () => this.zone.run(onTap));
  }

  /** Shows an element in a window above a point, in place of the window before. */
  openWindow(position: MapPoint, content: HTMLElement): void {
    const { InfoWindow, Pixel } = this.script;
    this.infoWindow ??= new InfoWindow({ offset: new Pixel(0, -30) });
    this.infoWindow.setContent(content);
    this.infoWindow.open(this.map, position);
  }

  destroy(): void {
    this.map.destroy();
  }

  /** Of the city around a point, which some places have none of; null where the service does not know the place. */
  private async cityCodeAt({ lng, lat }: MapPoint): Promise<string | null> {
    await plugin(this.script, 'AMap.Geocoder');
    return new Promise((resolve) => {
      new this.script.Geocoder().getAddress([lng, lat], (status, result) =>
        resolve(isAnswer(status, result) ? result.regeocode!.addressComponent.citycode || '' : null),
      );
    });
  }
}

/** Without a network the service never says that a class of its own is there. */
function plugin(script: MapScript, name: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const limit = setTimeout(() => reject(new Error(`${name} has not loaded.`)), settings.timeLimits.reply);
    script.plugin([name], () => {
      clearTimeout(limit);
      resolve();
    });
  });
}

/** Otherwise the result may be a text, or nothing. */
const isAnswer = (status: string, result: { info?: string }) => status === 'complete' && result.info === 'OK';
