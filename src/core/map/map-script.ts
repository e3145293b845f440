import { settings } from '@core/environment/settings';

/** A point on the earth. */
export interface MapPoint {
  lng: number;
  lat: number;
}

/** A place as the map service's search gives it. */
export interface Place {
  name: string;
  address?: string;
  /** Phone number. */
  tel?: string;
  cityname?: string;
  /** The district. */
  adname?: string;
  location: MapPoint;
}

/** Every answer of the service says by these two whether it is one. */
type Answer<T> = (status: 'complete' | 'error' | 'no_data', result: { info?: string } & T) => void;

export interface ServiceMap {
  addControl(control: object): void;
  destroy(): void;
}

/** What the app uses of the map service's script. */
export interface MapScript {
  /** Loads further classes of this script. */
  plugin(names: string[], ready: () => void): void;
  event: { addListener<E>(source: object, name: string, listener: (event: E) => void): void };
  Map: new (element: HTMLElement, options: { resizeEnable: boolean }) => ServiceMap;
  Pixel: new (x: number, y: number) => object;
  Marker: new (options: { map: ServiceMap; position: MapPoint }) => object;
  InfoWindow: new (options: { offset: object }) => {
    setContent(content: HTMLElement): void;
    open(map: ServiceMap, position: MapPoint): void;
  };
  Geolocation: new (options: object) => { getCurrentPosition(): void };
  Geocoder: new () => {
    getAddress(
      point: [lng: number, lat: number],
      answer: Answer<{ regeocode?: { addressComponent: { citycode: string } } }>,
    ): void;
  };
  PlaceSearch: new (options: { map?: ServiceMap; pageSize: number; city: string }) => {
    searchNearBy(
      keywords: string,
      point: [lng: number, lat: number],
      metres: number,
      answer: Answer<{ poiList?: { pois: Place[] } }>,
    ): void;
  };
}

declare global {
  interface Window {
    AMap?: MapScript;
    /** The script calls it when it is ready. */
    onMapScriptReady?: () => void;
  }
}

let loading: Promise<MapScript> | undefined;

/** The map service's script, which loads with the first map. Where it has not come, the next call tries again. */
export function loadMapScript(): Promise<MapScript> {
  loading ??= new Promise<MapScript>((resolve, reject) => {
    const address = new URL(settings.map.scriptUrl, document.baseURI);
    address.searchParams.set('key', settings.map.key);
    address.searchParams.set('callback', 'onMapScriptReady');
    const script = document.createElement('script');
    script.src = address.href;
    const fail = () => {
      loading = undefined;
      script.remove();
      reject(new Error('The map service’s script has not loaded.'));
    };
    const limit = setTimeout(fail, settings.timeLimits.reply);
    script.onerror = () => {
      clearTimeout(limit);
      fail();
    };
    window.onMapScriptReady = () => {
      clearTimeout(limit);
      resolve(window.AMap!);
    };
    document.head.append(script);
  });
  return loading;
}
