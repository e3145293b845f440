import { NgZone, inject } from '@angular/core';
import { Changes } from '@core/http/changes';
import { type Id, RequestFailure } from '@core/http/server-reply';
import { UserHasLeft } from '@core/login/session';
import { whenShown } from '@core/navigation/until-closed';
import { type Observable, firstValueFrom, tap } from 'rxjs';
import { AlertUtils } from './alert-utils';
import { type LoadingTexts, pageOverlay, screenOverlay } from './loading-overlay';
import { LastSent } from './order-in-doubt';
import { coverLatestTap } from './second-tap';
import { type FailureTexts, tellFailure } from './tell-failure';
import { ToastUtils } from './toast-utils';

export interface UnderLoadingOptions extends FailureTexts, LoadingTexts {
  /** Shown once the server has done it. */
  success?: string;
  /** False: nothing covers the page meanwhile. */
  overlay?: boolean;
  /** The server is only asked for something, or for what may be repeated: it can be asked again without a thought. */
  onlyReads?: boolean;
  /** It sets a value, as a switch does: sent again, it changes nothing more. */
  onlySets?: boolean;
  /**
   * Nobody is misled where a page below shows for a while how it was before, as after a like or a letter: it loads again
   * without an overlay, and keeps what it shows if that fails.
   */
  isMinor?: boolean;
  /** The id of the row that it is about, in a list: without an answer for one, the others are sent without a question. */
  to?: Id;
  /**
   * Has the page load what shows whether it was done, where no answer says so. Gives true once the user can see it, as
   * `refresh` of a `loaded` does.
   */
  look?: () => Promise<boolean>;
}

export type UnderLoading = <T>(
  work: () => Observable<T> | Promise<T>,
  options?: UnderLoadingOptions,
) => Promise<T | undefined>;

const UNANSWERED = '没有收到答复，可能已经成功，请先查看，以免重复提交';
/** Whoever is in by now reads it as well, so it does not say what was sent. */
const CUT_OFF = '刚才提交的内容没有收到答复，可能没有成功，请回到原来的账户查看';
const UNANSWERED_VALUE = '没有收到答复，请查看是否已经生效';
/** It is long, and nothing else on the page says it. */
const READING_TIME = 5000;
/** On a dead line it gets no answer either, and the user could not even leave the page meanwhile. */
const LONGEST_LOOK = 8000;
const AGAIN = '刚才的操作没有收到答复，可能已经成功。请先查看；确实没有成功时，再提交一次。';

/**
 * Sends what the user has tapped, under a loading overlay and one at a time, so that a second tap does nothing:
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
 * running, and when the page was closed meanwhile. While another page covers this one, as one that a notification has
 * opened, the outcome waits: what was sent closes its form as soon as that shows again, and no form is sent twice.
 *
 * No answer is no refusal. The user is told that it may have been done, and asked before the same is sent again. What
 * takes money away gives an `orderInDoubt`, which outlives the page and the app.
 */
export function underLoading(order?: LastSent): UnderLoading {
  const openOverlay = pageOverlay();
  const alertUtils = inject(AlertUtils);
  const toastUtils = inject(ToastUtils);
  const changes = inject(Changes);
  const zone = inject(NgZone);
  const tell = tellFailure();
  const shown = whenShown();
  const lastOfPage = lastOfEach();
  const running = new Set<Id | undefined>();
  /** The page may have been closed by then. */
  const tellCutOff = (error: unknown) => {
    if (error instanceof UserHasLeft) void toastUtils.showToast(CUT_OFF, READING_TIME);
  };

  return async (work, options = {}) => {
    const { message, laterMessages, success, overlay, onlyReads, onlySets, isMinor, to, look, ...texts } = options;
    // Nothing covers the other rows of a list, and a tap on one of them is no second tap.
    const turn = overlay === false ? to : undefined;
    if (running.has(turn)) return undefined;
    running.add(turn);
    // On a fast line, the answer is there before the second tap.
    zone.runOutsideAngular(coverLatestTap);
    const lastSent = onlyReads || onlySets ? undefined : (order ?? lastOfPage(work, to));
    let closeOverlay: (() => void) | undefined;
    try {
      if (lastSent?.isOpen && !(await alertUtils.confirm({ message: AGAIN, okText: '再次提交' }))) return undefined;
      if (overlay !== false) closeOverlay = openOverlay({ message, laterMessages });
      const answer = onlyReads ? work() : changes.make(work, { isMinor }).pipe(tap({ error: tellCutOff }));
      const sent = lastSent ? lastSent.follow(answer) : answer;
      const result = await firstValueFrom(shown(sent), { defaultValue: undefined });
      if (lastSent) lastSent.isOpen = false;
      if (success && result !== undefined) void toastUtils.showToast(success);
      return result;
    } catch (error) {
      if (onlyReads || !RequestFailure.of(error).isUnanswered) {
        tell(error, texts);
        return undefined;
      }
      console.warn(error);
      void toastUtils.showToast(lastSent ? UNANSWERED : UNANSWERED_VALUE, READING_TIME, 'middle', { givesWay: true });
      const giveUp = new Promise<undefined>((resolve) => setTimeout(resolve, LONGEST_LOOK));
      const isSeen = await Promise.race([look?.(), giveUp]);
      // A refusal, on the other hand, would say nothing of what was sent before it.
      if (lastSent) lastSent.isOpen = !isSeen;
      return undefined;
    } finally {
      running.delete(turn);
      closeOverlay?.();
    }
  };
}

/** What a page has sent last of each kind, to each row. The place in the code that sends it tells one kind from another. */
function lastOfEach(): (work: () => unknown, to?: Id) => LastSent {
  const sent = new Map<string, LastSent>();
  return (work, to) => {
    const kind = `${to} ${String(work)}`;
    const last = sent.get(kind) ?? new LastSent();
    sent.set(kind, last);
    return last;
  };
}

/**
 * Shows the loading overlay until a call has ended, and leaves its result and its failure to the caller. For calls that
 * run side by side or outlive their page, as a notification's do; a page uses `underLoading`.
 */
export function whileLoading(): <T>(work: Observable<T>) => Promise<T> {
  const openOverlay = screenOverlay();
  return (work) => firstValueFrom(work).finally(openOverlay());
}
