import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Platform } from '@ionic/angular/platform';
import { type Observable, distinctUntilChanged, map, skip, startWith } from 'rxjs';

/** Emits when the app comes back to the front on another day than it was left: what was of today is of yesterday by then. */
export function newDay(): Observable<string> {
  const today = () => new Date().toDateString();
  return inject(Platform).resume.pipe(
    map(today),
    startWith(today()),
    distinctUntilChanged(),
    skip(1),
    takeUntilDestroyed(),
  );
}
