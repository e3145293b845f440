import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

/** After the last key, in milliseconds. */
const PAUSE = 300;

/**
 * Saves what changes key by key once the user pauses, and at the latest when the page closes or the app goes out of sight,
 * where the phone may end it at any time. Called where fields are set up:
 *
 *     readonly answers = savedSoon(() => this.drafts.write(this.questions));
 *
 *     <ion-content (input)="answers.soon()">
 */
export function savedSoon(save: () => void): SavedSoon {
  const saved = new SavedSoon(save);
  fromEvent(document, 'visibilitychange')
    .pipe(takeUntilDestroyed())
    .subscribe(() => saved.hurry());
  inject(DestroyRef).onDestroy(() => saved.hurry());
  return saved;
}

class SavedSoon {
  private waiting?: ReturnType<typeof setTimeout>;

  constructor(private readonly save: () => void) {}

  soon(): void {
    clearTimeout(this.waiting);
    this.waiting = setTimeout(() => this.now(), PAUSE);
  }

  now(): void {
    this.drop();
    this.save();
  }

  /** What has changed last is not to be saved any more. */
  drop(): void {
    clearTimeout(this.waiting);
    this.waiting = undefined;
  }

  hurry(): void {
    if (this.waiting) this.now();
  }
}
