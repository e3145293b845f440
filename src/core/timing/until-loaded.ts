import { defer, firstValueFrom, retry, timer } from 'rxjs';

/** Milliseconds. */
const BEFORE_NEXT_TRY = 2000;

/**
 * Loads a part of the app's code that somebody waits for, and goes on trying until there is a network:
 *
 *     private readonly loginPage = lazyCode(() => import('./login.page'));
 *
 *     const { LoginPage } = await untilLoaded(this.loginPage, () => this.tell('没有网络'));
 */
export function untilLoaded<T>(load: () => Promise<T>, tell: () => void): Promise<T> {
  const delay = (error: unknown, count: number) => {
    console.warn('untilLoaded', error);
    if (count === 1) tell();
    return timer(BEFORE_NEXT_TRY);
  };
  return firstValueFrom(defer(load).pipe(retry({ delay })));
}
