/**
 * A part of the app's code that loads when it is first used:
 *
 *     const chartLibrary = lazyCode(() => import('./chart-library'));
 *
 *     const { createChart } = await chartLibrary();
 *
 * A browser that has missed a part once may never ask for it again before the app starts anew. So without a network none
 * is asked for, unless the app itself can be reached, as in a phone shell that holds its files.
 */
export function lazyCode<T>(load: () => T | Promise<T>): () => Promise<T> {
  let code: T | undefined;
  return async () => {
    if (!code && !navigator.onLine) await fetch(document.baseURI, { method: 'HEAD', cache: 'no-store' });
    return (code ??= await load());
  };
}
