import { inject } from '@angular/core';
import { whileShown } from '@core/navigation/until-left';
import { LoadingController } from '@ionic/angular/loading-controller';
import { type Observable, firstValueFrom } from 'rxjs';
import { type FailureTexts, tellFailure } from './tell-failure';
import { ToastUtils } from './toast-utils';

export interface UnderLoadingOptions extends FailureTexts {
  /** Shown beside the spinner. */
  message?: string;
  /** Take the message's place while a long call runs, after these many milliseconds: `{ 2000: '马上就好' }`. */
  laterMessages?: Record<number, string>;
  /** Shown once the server has done it. */
  success?: string;
  /** False: nothing covers the page meanwhile. */
  overlay?: false;
}

export type UnderLoading = <T>(
  work: () => Observable<T> | Promise<T>,
  options?: UnderLoadingOptions,
) => Promise<T | undefined>;

/**
 * Runs a page's calls under a loading overlay, one at a time, so that a second tap does nothing:
 *
 *     private readonly underLoading = underLoading();
 *
 *     async save() {
 *       const texts = { message: '保存中...', success: '保存成功', failure: '保存失败' };
 *       const saved = await this.underLoading(() => this.server.save(this.form), texts);
 *       if (saved) this.appNavCtrl.pop(true);
 *     }
 *
 * The result is missing when the call failed or the server refused (the user has been told why), when another one was
 * running, and when the page was left meanwhile.
 */
export function underLoading(): UnderLoading {
  const loadingController = inject(LoadingController);
  const toastUtils = inject(ToastUtils);
  const tell = tellFailure();
  const shown = whileShown();
  let running = false;

  return async (work, { message, laterMessages, success, overlay, ...texts } = {}) => {
    if (running) return undefined;
    running = true;
    const closeOverlay = overlay === false ? undefined : openOverlay(loadingController, message, laterMessages);
    try {
      const result = await firstValueFrom(shown(work()), { defaultValue: undefined });
      if (success && result !== undefined) void toastUtils.showToast(success);
      return result;
    } catch (error) {
      tell(error, texts);
      return undefined;
    } finally {
      running = false;
      closeOverlay?.();
    }
  };
}

/**
 * Shows the loading overlay until a call has ended, and leaves its result and its failure to the caller. For calls that
 * run side by side or outlive their page, as a notification's do; a page uses `underLoading`.
 */
export function whileLoading(): <T>(work: Observable<T>) => Promise<T> {
  const loadingController = inject(LoadingController);
  return (work) => {
    const closeOverlay = openOverlay(loadingController);
    return firstValueFrom(work).finally(closeOverlay);
  };
}

/**
 * The framework ignores the closing of an overlay that is not shown yet, so the closing waits for the showing. Where the
 * reply is faster than both, the overlay is thrown away unseen.
 */
function openOverlay(
  loadingController: LoadingController,
  message?: string,
  laterMessages: Record<number, string> = {},
): () => void {
  let ended = false;
  let timers: ReturnType<typeof setTimeout>[] = [];
  const shown = loadingController.create({ message }).then(async (overlay) => {
    if (ended) overlay.remove();
    else await overlay.present();
    if (!ended) {
      timers = Object.entries(laterMessages).map(([time, text]) =>
        setTimeout(() => (overlay.message = text), Number(time)),
      );
    }
    return overlay;
  });
  return () => {
    ended = true;
    timers.forEach(clearTimeout);
    void shown.then((overlay) => overlay.dismiss());
  };
}
