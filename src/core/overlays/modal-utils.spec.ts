/*
 * Opens modals through ModalUtils with a controller whose `create` only records them in `modals`,
 * so that a test can close them as their content would. What an opening returns stays pending
 * until its modal is closed, which is why the tests keep these promises and let a turn pass before
 * they go on.
 */
import { TestBed } from '@angular/core/testing';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { ModalController } from './modal-controller';
import { ModalUtils } from './modal-utils';

class PageComponent {}
class OtherComponent {}

describe('ModalUtils', () => {
  /** Modals as the framework makes them, closed by their `dismiss`. */
  const modals: { component: unknown; dismiss: (data?: unknown) => Promise<void> }[] = [];
  const create = async ({ component }: { component: unknown }) => {
    let close: (result: { data?: unknown }) => void;
    const closed = new Promise<{ data?: unknown }>((resolve) => (close = resolve));
    const modal = { component, dismiss: async (data?: unknown) => close({ data }) };
    modals.push(modal);
    // A copy, yet its `dismiss` is the recorded one: closing either resolves the same `closed`.
    return { ...modal, present: async () => undefined, onDidDismiss: () => closed };
  };
  let modalUtils: ModalUtils;
  const turn = () => new Promise((resolve) => setTimeout(resolve));

  beforeEach(() => {
    modals.length = 0;
    TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: { create } }] });
    modalUtils = TestBed.inject(ModalUtils);
  });

  it('has one modal of its own, which ends with nothing when the next one comes', async () => {
    const first = modalUtils.showModal(PageComponent);
    await turn();
    const second = modalUtils.showModal(OtherComponent);
    expect(await first).toBeUndefined();
    // The second modal must have become the current one by now, or `dismiss` would find none and
    // `second` would never end.
    await turn();
    await modalUtils.dismiss({ remindId: 7 });
    expect(await second).toEqual({ remindId: 7 });
    await modalUtils.dismiss('nobody is told');
  });

  it('opens dialogs over one another, but a second tap opens none', async () => {
    const taps = [modalUtils.openDialog(PageComponent), modalUtils.openDialog(PageComponent)];
    const above = modalUtils.openDialog(OtherComponent);
    expect(await taps[1]).toBeUndefined();
    await turn();
    expect(modals.map(({ component }) => component)).toEqual([PageComponent, OtherComponent]);
    for (const [position, modal] of modals.entries()) await modal.dismiss(position);
    expect([await taps[0], await above]).toEqual([0, 1]);
    void modalUtils.openDialog(PageComponent);
    // `create` is called before the first pause in `openDialog`, so the third modal is recorded
    // without waiting a turn.
    expect(modals).toHaveLength(3);
  });

  it('closes a dialog with the page below it, unless it is of the app', async () => {
    const page = document.createElement('div');
    vi.spyOn(TestBed.inject(PageOnScreen), 'element', 'get').mockReturnValue(page);
    const closed = vi.fn();
    for (const isOfApp of [false, true]) {
      void modalUtils.openDialog(PageComponent, {}, { isOfApp }).then(() => closed(isOfApp));
      // Both dialogs are of one kind, so the first must be shown before the next may open.
      await turn();
    }
    page.dispatchEvent(new CustomEvent('ionViewWillLeave'));
    await turn();
    expect(closed.mock.calls).toEqual([[false]]);
  });
});
