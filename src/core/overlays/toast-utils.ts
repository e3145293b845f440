import { Injectable } from '@angular/core';
import { lazyController } from './lazy-controller';

const GAP = 8;

@Injectable({ providedIn: 'root' })
export class ToastUtils {
  private readonly toastController = lazyController(
    async () => (await import('@ionic/angular/toast-controller')).ToastController,
  );

  /** The toasts on the screen, the oldest first, and the room each takes, counted from their usual place inwards. */
  private readonly shown = new Map<HTMLIonToastElement, Room>();

  /** Loads what a toast needs, so that a failure can be told where there is no network any more. */
  async prepare(): Promise<void> {
    await this.toastController();
  }

  /** Returns once the toast is on its way; it goes by itself. */
  async showToast(message: string, duration = 0, position: 'top' | 'middle' | 'bottom' = 'middle'): Promise<void> {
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
    toast.addEventListener('didDismiss', () => this.shown.delete(toast));
    void toast.present();
  }

  /**
   * The server's reason and the page's own message often come together, and the user should be able to read both: a
   * later toast takes the nearest room that is free, and when there is none left, that of the oldest. A repeated message
   * covers the first.
   */
  private place(toast: HTMLIonToastElement) {
    const { message, position } = toast;
    const height = heightOf(toast);
    const others = [...this.shown].filter(([other]) => other.position === position);
    const first = position === 'middle' ? -height / 2 : 0;
    const last = position === 'middle' ? window.innerHeight / 2 : window.innerHeight;

    let start = others.find(([other]) => other.message === message)?.[1].start ?? freeRoom(first, height, others);
    while (start + height + GAP > last && others.length) {
      const [[oldest]] = others.splice(0, 1);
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
