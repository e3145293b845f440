import { Injectable } from '@angular/core';
import { EMPTY, fromEvent, merge } from 'rxjs';
import { lazyController } from './lazy-controller';

const GAP = 8;
const dialogOpens = ['ionAlertWillPresent', 'ionModalWillPresent', 'ionActionSheetWillPresent'];

@Injectable({ providedIn: 'root' })
export class ToastUtils {
  private readonly toastController = lazyController(
    async () => (await import('@ionic/angular/toast-controller')).ToastController,
  );

  /** The toasts on the screen, the oldest first, and the room each takes, counted from their usual place inwards. */
  private readonly shown = new Map<HTMLIonToastElement, Room>();
  private readonly justTold = new Set<string>();

  /** Loads what a toast needs, so that a failure can be told where there is no network any more. */
  async prepare(): Promise<void> {
    await this.toastController();
  }

  /**
   * Returns once the toast is on its way; it goes by itself. One that `givesWay` is gone as soon as a dialog opens, which it
   * would cover.
   */
  async showToast(
    message: string,
    duration = 0,
    position: 'top' | 'middle' | 'bottom' = 'middle',
    { givesWay = false } = {},
  ): Promise<void> {
    // One tap may have several things loaded, which all fail for the same reason.
    if (this.justTold.has(message)) return;
    this.justTold.add(message);
    setTimeout(() => this.justTold.delete(message), 1000);
    const controller = await this.toastController();
    const toast = await controller.create({
      message,
      position,
      positionAnchor: position === 'bottom' ? footerOnScreen() : undefined,
      duration: duration || 2000,
      color: 'dark',
      cssClass: 'txt-align',
    });
    // It has no height before the framework's own next step.
    toast.addEventListener('willPresent', () => queueMicrotask(() => this.place(toast)));
    const dialogs = givesWay ? merge(...dialogOpens.map((event) => fromEvent(document, event))) : EMPTY;
    const giveWay = dialogs.subscribe(() => void toast.dismiss());
    toast.addEventListener('didDismiss', () => {
      giveWay.unsubscribe();
      this.shown.delete(toast);
    });
    void toast.present();
  }

  /**
   * The server's reason and the page's own message often come together, and the user should be able to read both: a
   * later toast takes the nearest room that is free, and when there is none left, that of the oldest. A repeated message
   * takes the place of the first.
   */
  private place(toast: HTMLIonToastElement) {
    const { message, position } = toast;
    const height = heightOf(toast);
    const others = [...this.shown].filter(([other]) => other.position === position);
    const first = position === 'middle' ? -height / 2 : 0;
    const last = position === 'middle' ? window.innerHeight / 2 : window.innerHeight;

    const same = others.find(([other]) => other.message === message);
    void same?.[0].dismiss();
    let start = same?.[1].start ?? freeRoom(first, height, others);
    while (start + height + GAP > last) {
      const oldest = others.shift()?.[0];
      if (!oldest) break;
      this.shown.delete(oldest);
      void oldest.dismiss();
      start = freeRoom(first, height, others);
    }
    this.shown.set(toast, { start, end: start + height });
    toast.style.translate = `0 ${position === 'bottom' ? first - start : start - first}px`;
  }
}

interface Room {
  start: number;
  end: number;
}

/** Where something of this height can begin without touching what is there. */
function freeRoom(first: number, height: number, others: [unknown, Room][]): number {
  const rooms = others.map(([, room]) => room).sort((one, other) => one.start - other.start);
  return rooms.reduce(
    (start, room) => (room.start < start + height + GAP && start < room.end + GAP ? room.end + GAP : start),
    first,
  );
}

/** Its buttons stay free: a toast at the bottom goes above it. */
function footerOnScreen(): HTMLElement | undefined {
  return [...document.querySelectorAll<HTMLElement>('ion-footer')].filter(({ offsetHeight }) => offsetHeight).at(-1);
}

function heightOf(toast: HTMLIonToastElement): number {
  return toast.shadowRoot?.querySelector('.toast-wrapper')?.clientHeight ?? 0;
}
