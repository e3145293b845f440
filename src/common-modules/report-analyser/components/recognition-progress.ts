import { DestroyRef, inject } from '@angular/core';

const TICK = 100;

/**
 * How far the reading of photographed sheets seems to be. Nobody knows, so the number slows down below 80 for as long as
 * it lasts. It ends with the component that makes it:
 *
 *     readonly progress = recognitionProgress();
 *
 *     this.progress.finish(() => this.changeStep.emit(3));
 */
export function recognitionProgress(): RecognitionProgress {
  const progress = new RecognitionProgress();
  inject(DestroyRef).onDestroy(() => progress.stop());
  return progress;
}

class RecognitionProgress {
  percentage = 0;

  private ticks = 0;
  private timer = setInterval(() => {
    this.percentage = Math.floor(((2 * 80) / Math.PI) * Math.atan(this.ticks++ / 25));
  }, TICK);

  /** The sheets have been read: fills the rest within a second and says when the user has seen it. */
  finish(done: () => void): void {
    this.stop();
    const share = (100 - this.percentage) / 10;
    this.timer = setInterval(() => {
      if (this.percentage < 100) {
        this.percentage = Math.min(100, Math.ceil(this.percentage + share));
        return;
      }
      this.stop();
      done();
    }, TICK);
  }

  stop(): void {
    clearInterval(this.timer);
  }
}
