/*
 * Takes a shell through enter, leave and enter again over a stub outlet, and records the events
 * that reach the element of the active view.
 */
import { enterPage, leavePage } from '@core/navigation/testing/page-life';
import { TabsCivoranPage } from '../tabs-civoran/tabs-civoran.page';

it('A shell tells its active page what happens to it, but for the first entry, of which the page knows', async () => {
  const seen: string[] = [];
  const nativeElement = document.createElement('div');
  for (const event of ['ionViewWillEnter', 'ionViewDidEnter', 'ionViewWillLeave', 'ionViewDidLeave']) {
    nativeElement.addEventListener(event, () => seen.push(event));
  }
  const componentInstance = new TabsCivoranPage();
  const outlet = { getActiveStackId: () => 'home', getLastRouteView: () => ({ element: nativeElement }) };
  // Nothing is rendered here, so the view query stays unfilled and the stub takes its place.
  Object.assign(componentInstance, { ionTabs: { outlet } });
  const shell = { componentInstance, nativeElement: document.createElement('div') };

  await enterPage(shell);
  // The first entry only sets `entered`; the later ones are passed on.
  expect(seen).toEqual([]);
  await leavePage(shell);
  await enterPage(shell);
  expect(seen).toEqual(['ionViewWillLeave', 'ionViewDidLeave', 'ionViewWillEnter', 'ionViewDidEnter']);
});
