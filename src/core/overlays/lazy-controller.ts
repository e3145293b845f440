import { Injector, type Type, inject } from '@angular/core';
import { lazyCode } from '@core/timing/lazy-code';

/**
 * A controller of the screen framework that loads when it is first used: each brings its whole overlay along, which the
 * first screen can do without.
 */
export function lazyController<T>(load: () => Promise<Type<T>>): () => Promise<T> {
  const injector = inject(Injector);
  const code = lazyCode(load);
  return async () => injector.get(await code());
}
