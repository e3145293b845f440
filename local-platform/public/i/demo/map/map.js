/*
 * Stands in for the web map service's script: one town on a still map. `window.phoneStandIn.settings.mapFailure` names the
 * step that fails.
 */
(() => {
  const METRES_PER_PIXEL = 16;
  // Metres in one degree of latitude. It turns metres north into degrees in `place` and back into
  // pixels in `put`, so both must use the same figure.
  const METRES_PER_DEGREE = 111320;
  const here = { lng: 116.0012, lat: 29.7103 };
  // Metres in one degree of longitude here, which shrink with the cosine of the latitude: about
  // 96,700 at 29.7 degrees. Using the northern figure for both directions would squeeze the town
  // sideways.
  const eastern = METRES_PER_DEGREE * Math.cos((here.lat * Math.PI) / 180);

  // `east` and `north` are metres from `here`, negative to the west and south. The first hospital
  // at -900 and 1100 comes out 1421 metres away by the straight line.
  const place = (name, address, tel, east, north) => ({
    name,
    address,
    tel,
    cityname: '江州市',
    adname: '东湖区',
    location: { lng: here.lng + east / eastern, lat: here.lat + north / METRES_PER_DEGREE },
    distance: Math.hypot(east, north),
  });
  // Sorted from the nearest, so that cutting a result to a page in `searchNearBy` keeps the
  // closest places.
  const places = [
    place('江州市第一人民医院', '健康路18号', '0792-5550118', -900, 1100),
    place('江州市中心医院', '解放大道18号', '0792-5550318', 1500, 700),
    place('江州市第二人民医院', '人民路18号', '0792-5550218', -1900, -1300),
    place('康民大药房（健康路店）', '健康路26号', '0792-5550126', -450, 520),
    place('仁和药店', '人民路77号', '0792-5550277', 620, -480),
    place('百姓药房A&B座店', '文昌街9号A座', '', -1300, -250),
    place('东湖区社区卫生中心', '湖滨东路5号', '0792-5550605', 300, 1900),
    place('晴川门诊部', '解放大道102号', '0792-5550402', 1900, -1500),
    place('雅宁牙科', '人民路31号二楼', '0792-5550231', 250, -1700),
    place('石门药店', '石门路1号', '0792-5550701', 4300, 900),
  ].sort((one, other) => one.distance - other.distance);

  const later = (act, time = 300) => setTimeout(act, time);
  // Read anew at every step, so a setting changed while the map is open holds from the next step
  // on. Without `phoneStandIn` no step fails.
  const fails = (step) => window.phoneStandIn?.settings.mapFailure === step;

  // Keyed weakly by the object that tells of the event, so a marker that nothing else holds can go
  // together with its listeners.
  const listeners = new WeakMap();
  const event = {
    addListener(source, name, listener) {
      // Adds to what is there rather than replacing it. The same listener added twice is called
      // twice.
      listeners.set(source, [...(listeners.get(source) ?? []), { name, listener }]);
    },
  };
  const tell = (source, name, data) =>
    (listeners.get(source) ?? []).filter((item) => item.name === name).forEach(({ listener }) => listener(data));

  const streets = `<svg xmlns="http://www.w3.org/2000/svg" width="360" height="360"><rect width="360" height="360" fill="#eef1ea"/>
    <path d="M-10 250Q90 200 180 260T370 240V320Q270 350 180 315T-10 330Z" fill="#c9e2ee"/><rect x="215" y="35" width="95" height="70" rx="14" fill="#d5e8cb"/>
    <path d="M0 120H360M60 0V360M200 0V360M0 20L360 200M330 0V360" stroke="#fff" stroke-width="9"/></svg>`;

  class Map {
    constructor(element) {
      this.element = element;
      // The streets must be encoded, as a bare # in their colours would end the data URL. Encoding
      // leaves single quotes alone, so the SVG may not contain any. The relative position is what
      // everything placed by `put` is measured from.
      element.style.cssText += `position: relative; overflow: hidden; background: url('data:image/svg+xml,${encodeURIComponent(streets)}') center;`;
      const scale = document.createElement('small');
      scale.textContent = '500 米';
      scale.style.cssText = `position: absolute; bottom: 12px; left: 12px; width: ${500 / METRES_PER_PIXEL + 20}px; border-bottom: 2px solid;`;
      element.append(scale);
    }
    /** Puts something on a point. */
    put(content, { lng, lat }, style = '') {
      // Pixels from the middle of the map, which is `here`. A place 900 metres west and 1100 north
      // lands at x = -56.25 and y = -68.75; latitude is subtracted the other way round because y
      // grows downwards.
      const x = ((lng - here.lng) * eastern) / METRES_PER_PIXEL;
      const y = ((here.lat - lat) * METRES_PER_DEGREE) / METRES_PER_PIXEL;
      // The caller's style comes last, so its margins can shift the content until the right spot
      // of it lies on the point.
      content.style.cssText += `position: absolute; left: calc(50% + ${x}px); top: calc(50% + ${y}px); ${style}`;
      this.element.append(content);
    }
    addControl(control) {
      // `Geolocation` draws its dot on this map. One that was never added still reports the
      // position, only without a dot.
      control.map = this;
    }
    destroy() {
      this.element.replaceChildren();
    }
  }

  class Marker {
    constructor({ map, position, title = '标记' }) {
      const pin = document.createElement('button');
      pin.type = 'button';
      pin.ariaLabel = title;
      pin.innerHTML =
        '<svg viewBox="0 0 24 32" width="24" height="32"><path d="M12 1a11 11 0 0 1 11 11c0 8-11 19-11 19S1 20 1 12A11 11 0 0 1 12 1Z" fill="#1268c4" stroke="#fff"/><circle cx="12" cy="12" r="4" fill="#fff"/></svg>';
      // Listeners are looked up at the click, so they may be added after the marker has been made,
      // as `searchNearBy` does.
      pin.addEventListener('click', () => tell(this, 'click', { target: this }));
      // The drawing is 32 pixels high under 6 of padding, so a margin of -38 brings the tip of the
      // pin, not its middle, to the point.
      map.put(pin, position, 'width: 44px; height: 44px; margin: -38px 0 0 -22px; padding: 6px 0 0;');
    }
  }

  class InfoWindow {
    setContent(content) {
      this.content = content;
    }
    open(map, position) {
      // A map shows one window at a time, so the former one goes first.
      map.infoWindow?.remove();
      const frame = document.createElement('div');
      // `setContent` has to come before this, or the window would show the word "undefined".
      frame.append(this.content);
      map.put(
        frame,
        position,
        'box-sizing: border-box; width: 270px; max-width: 100%; margin-top: -34px; padding: 12px 16px; border-radius: 12px; background: #fff; box-shadow: 0 2px 14px #0004; z-index: 1;',
      );
      // As the service moves its map, so that the whole window shows.
      const [left, top] = [frame.offsetLeft - frame.offsetWidth / 2, frame.offsetTop - frame.offsetHeight];
      frame.style.left = `${Math.max(0, Math.min(left, map.element.clientWidth - frame.offsetWidth))}px`;
      // The top margin of -34 still applies, so 34 is added back. With the point at y = 100 and a
      // window 120 high, the wanted top of -54 becomes 8 below the edge.
      frame.style.top = `${Math.max(8, top) + 34}px`;
      map.infoWindow = frame;
    }
  }

  class Geolocation {
    getCurrentPosition() {
      later(() => {
        // A failure reaches the app as an `error` event, before any dot is drawn.
        if (fails('position'))
          return tell(this, 'error', { info: 'FAILED', message: 'Geolocation permission denied.' });
        const dot = document.createElement('div');
        this.map?.put(
          dot,
          here,
          'width: 16px; height: 16px; margin: -8px; border: 3px solid #fff; border-radius: 50%; background: #2a66f5; box-shadow: 0 0 0 16px #2a66f533; box-sizing: border-box;',
        );
        tell(this, 'complete', { info: 'SUCCESS', position: here });
        // Phones take longer, too: there is time to read what the app waits for.
      }, 1500);
    }
  }

  class Geocoder {
    getAddress(_point, answer) {
      later(() => {
        // The point plays no part: the answer is the one town, whose code `searchNearBy` demands
        // as its `city`.
        if (fails('city')) answer('error', 'SERVICE_NOT_AVAILABLE');
        else answer('complete', { info: 'OK', regeocode: { addressComponent: { citycode: '0792' } } });
      });
    }
  }

  class PlaceSearch {
    constructor(options) {
      this.options = options;
    }
    searchNearBy(keywords, _point, metres, answer) {
      later(() => {
        const { map, pageSize, city } = this.options;
        // One matching word is enough. "药房|药店" within 1000 metres finds the pharmacies at 688 and
        // 784 metres, while the one at 1324 is too far. Distances count from `here`, whatever
        // point is given.
        const words = keywords.split('|');
        const pois = places
          .filter(({ name, distance }) => distance <= metres && words.some((word) => name.includes(word)))
          .slice(0, pageSize);
        // A failure, another city and an empty result all give the same answer, so the app can't
        // tell them apart.
        if (fails('places') || city !== '0792' || !pois.length) return answer('no_data', 0);
        // Pins are drawn only where the options name a map; the list is answered either way.
        for (const data of map ? pois : []) {
          const marker = new Marker({ map, position: data.location, title: data.name });
          // A click on a pin is passed on as the search's own event, together with the place it
          // stands for.
          event.addListener(marker, 'click', () => tell(this, 'markerClick', { data, marker }));
        }
        answer('complete', { info: 'OK', poiList: { pois } });
      });
    }
  }

  window.AMap = {
    event,
    // Everything is loaded already, so this only calls back later, as a real download would.
    plugin: (_names, ready) => later(ready),
    Pixel: class {},
    Map,
    Marker,
    InfoWindow,
    Geolocation,
    Geocoder,
    PlaceSearch,
  };
  // `document.currentScript` is set only while the script itself runs, so it must be read here and
  // not inside the timer.
  const { searchParams } = new URL(document.currentScript.src);
  later(() => window[searchParams.get('callback')]());
})();
