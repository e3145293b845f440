import { Injectable } from '@angular/core';
import { lazyController } from './lazy-controller';

const GAP = 8;

@Injectable({ providedIn: 'root' })
export class ToastUtils {
  private readonly toastController = lazyController(
    async () => (await import('@ionic/angular/toast-controller')).ToastController,
  );

  /** The toasts on the screen, in the order they came, and how far each was moved from its usual place. */
  private readonly shown = new Map<HTMLIonToastElement, number>();

  /** Returns once the toast is on its way; it goes by itself. */
  async showToast(message: string, duration = 0, position: 'top' | 'middle' | 'bottom' = 'middle'): Promise<void> {
    const controller = await this.toastController();
    const toast = await controller.create({
      message,
      position,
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
   * later toast appears beside the earlier one. A repeated message covers the first.
   */
  private place(toast: HTMLIonToastElement) {
    const { message, position } = toast;
    const others = [...this.shown].filter(([other]) => other.position === position);
    const [neighbour, moved] = others.find(([other]) => other.message === message) ?? others.at(-1) ?? [];
    let move = moved ?? 0;
    if (neighbour && neighbour.message !== message) {
      const height = heightOf(neighbour);
      const distance = GAP + (position === 'middle' ? (height + heightOf(toast)) / 2 : height);
      move += position === 'bottom' ? -distance : distance;
    }
    this.shown.set(toast, move);
    toast.style.translate = `0 ${move}px`;
  }
}

function heightOf(toast: HTMLIonToastElement): number {
  return toast.shadowRoot?.querySelector('.toast-wrapper')?.clientHeight ?? 0;
}
