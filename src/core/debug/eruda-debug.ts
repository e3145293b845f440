import { Injectable } from '@angular/core';
import { animateStars } from './star-animation';

declare global {
  interface Window {
    /** The debug console, once its script has loaded. */
    eruda?: { init(): void };
  }
}

const storageKey = 'ZELKORIN_IS_ERUDA_ON';
const pauseThatEndsTheRun = 3000;

const switchedOn = { stroke: '#ff8800', fill: 'rgba(255, 225, 40, 1)' };
const switchedOff = { stroke: '#0088ff', fill: 'rgba(180, 200, 255, 1)' };

/**
 * The hidden switch of the on-screen debug console: eleven quick taps on certain page titles. The console comes and
 * goes with the next start of the app.
 */
@Injectable({ providedIn: 'root' })
export class ErudaDebug {
  private debugEntryCount = 0;
  private debugTimer?: ReturnType<typeof setTimeout>;

  /** Called once at start. */
  async init(): Promise<void> {
    try {
      if (!localStorage.getItem(storageKey)) return;
      await this.loadJs();
      window.eruda?.init();
    } catch (error) {
      console.warn('ErudaDebug.init', error);
    }
  }

  /** The console's script is a file of its own beside the app, since no other page needs it. */
  loadJs(): Promise<void> {
    return new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.src = new URL('assets/eruda.js', document.baseURI).href;
      script.onload = () => resolve();
      script.onerror = reject;
      document.body.append(script);
    });
  }

  /** Counts one tap. The tap that brings the run above the threshold turns the switch. */
  clickSummonEruda(threshold = 10): void {
    clearTimeout(this.debugTimer);
    if (++this.debugEntryCount > threshold) {
      this.debugEntryCount = 0;
      this.toggle();
    } else {
      this.debugTimer = setTimeout(() => (this.debugEntryCount = 0), pauseThatEndsTheRun);
    }
  }

  toggle(): void {
    if (localStorage.getItem(storageKey)) this.toggleOff();
    else this.toggleOn();
  }

  toggleOn(animate = true): void {
    localStorage.setItem(storageKey, '1');
    if (animate) animateStars(switchedOn);
    console.log('debug on');
  }

  toggleOff(animate = true): void {
    localStorage.removeItem(storageKey);
    if (animate) animateStars(switchedOff);
    console.log('debug off');
  }
}
