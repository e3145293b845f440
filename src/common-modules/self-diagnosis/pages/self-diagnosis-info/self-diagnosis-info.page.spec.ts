import { InAppBrowserService } from '@core/device/in-app-browser';
import type { MapPoint } from '@core/map/map-script';
import { WebMaps } from '@core/map/web-map';
import { setStage } from '@core/testing/stage';
import { Subject, firstValueFrom } from 'rxjs';
import { SelfDiagnosisInfoPage } from './self-diagnosis-info.page';

const HOSPITALS = 'hospital/findNearbyHospitalList';
const DIAGNOSIS = 'diagnosis/read/diagnosisByLeboratory';

/**
 * The & in the name would split the query of the map address if it were not encoded.
 */
const rows = [{ hospitalId: 301, hospitalName: '协和&友好医院', latitude: 29.7, longitude: 116 }];

async function openPage() {
  const [position, nextPosition] = [new Subject<MapPoint>(), new Subject<MapPoint>()];
  // The first call gets the promise on position, which is subscribed at once and so misses nothing
  // sent later. Any further call subscribes to nextPosition only when it is made.
  const locate = vi.fn(() => firstValueFrom(nextPosition)).mockReturnValueOnce(firstValueFrom(position));
  const map = { locate, destroy: vi.fn() };
  const open = vi.fn();
  const stage = setStage(SelfDiagnosisInfoPage, {
    replies: { [HOSPITALS]: { rows }, [DIAGNOSIS]: { patientData: '血糖偏高' } },
    providers: [
      { provide: WebMaps, useValue: { show: async () => map } },
      { provide: InAppBrowserService, useValue: { open } },
    ],
  });
  await stage.enter();
  return { stage, position, nextPosition, locate, open };
}

it('looks for hospitals where the user is, anew at every visit, and marks one by its whole name', async () => {
  const { stage, position, open } = await openPage();
  // Back from another page before the phone has found its place.
  await stage.enter();
  // The diagnosis does not wait for the position, which is still open here.
  expect(stage.text).toContain('血糖偏高');
  position.next({ lat: 29.71, lng: 116.01 });
  await vi.waitFor(() => expect(stage.text).toContain('协和&友好医院'));
  // Requests up to now are counted and cut off below, so that only the third visit's are compared.
  const asked = stage.sent(HOSPITALS).length;
  await stage.enter();
  const query = { hospitalType: 1, latitude: 29.71, longitude: 116.01 };
  // nextPosition stays silent in this test, so a second locate() would never answer: the query can
  // hold these numbers only if the first position is used again.
  expect(stage.sent(HOSPITALS).slice(asked)).toEqual([query]);
  // One for each of the three entries: one in openPage() and two here.
  expect(stage.sent(DIAGNOSIS)).toHaveLength(3);

  await stage.tap('协和&友好医院');
  // The base only serves to parse the address should the configured one be relative.
  const address = new URL(open.mock.calls[0][0], 'https://map.example');
  expect(Object.fromEntries(address.searchParams)).toEqual({
    location: '29.7,116',
    title: '协和&友好医院',
    content: '协和&友好医院',
    output: 'html',
  });
});

it('closes without a position', async () => {
  const { stage, position } = await openPage();
  // The page is still open when the position fails, so the user is told and the page closes.
  position.error(new Error('refused'));
  await vi.waitFor(() => expect(stage.told).toEqual(['很抱歉，当前地图功能无法使用']));
  expect(stage.closedWith).toEqual([undefined]);
});

it('looks anew on the way back where the position failed while another page was open', async () => {
  const { stage, position, nextPosition, locate } = await openPage();
  // Leaves before the failure, which must then neither show a message nor close anything.
  await stage.leave();
  position.error(new Error('no signal'));
  await stage.settle();
  await stage.enter();
  await vi.waitFor(() => expect(locate).toHaveBeenCalledTimes(2));
  // Has to come after the second locate(): a Subject does not repeat a value to those who
  // subscribe later.
  nextPosition.next({ lat: 29.71, lng: 116.01 });
  await vi.waitFor(() => expect(stage.text).toContain('协和&友好医院'));
  expect([stage.told, stage.closedWith]).toEqual([[], []]);
});
