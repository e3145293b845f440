import {
  Component,
  ElementRef,
  Input,
  type OnChanges,
  type OnDestroy,
  type SimpleChanges,
  ViewChild,
} from '@angular/core';

/** One message is heard at a time, and only on the page that shows it. */
let heard: HTMLAudioElement | undefined;
document.addEventListener(
  'ionViewWillLeave',
  ({ target }) => {
    if (heard && (target as Element).contains(heard)) heard.pause();
  },
  // The framework tells only the page itself.
  { capture: true },
);

/** Before the user speaks: the message would be recorded as well. */
export const pausePlayback = () => heard?.pause();

/** A voice message as a chat bubble, with the seconds that are still to be heard. */
@Component({
  selector: 'audio-player-component',
  templateUrl: './audio-player.component.html',
  styleUrl: './audio-player.component.css',
})
export class AudioPlayerComponent implements OnChanges, OnDestroy {
  @Input() audioFileUrl?: string;
  @ViewChild('audio', { static: true }) audioElement!: ElementRef<HTMLAudioElement>;

  /** The length, rounded up; 0 until it is known. */
  durationSeconds = 0;
  remainingSeconds = 0;
  isPlaying = false;

  private countdown?: ReturnType<typeof setInterval>;

  private get audio(): HTMLAudioElement {
    return this.audioElement.nativeElement;
  }

  ngOnChanges({ audioFileUrl }: SimpleChanges): void {
    if (!audioFileUrl || audioFileUrl.firstChange) return;
    this.stop();
    this.durationSeconds = this.remainingSeconds = 0;
    // An audio element keeps playing its first source until it is told to load the new one, which is in place by then.
    queueMicrotask(() => this.audio.load());
  }

  ngOnDestroy(): void {
    this.stop();
    clearInterval(this.countdown);
    if (heard === this.audio) heard = undefined;
  }

  onLengthKnown(): void {
    this.durationSeconds = this.remainingSeconds = this.getRemainingSeconds();
  }

  togglePlay(): void {
    if (this.isPlaying) this.stop();
    else void this.play();
  }

  async play(): Promise<void> {
    const { audio } = this;
    // Told to play without a recording, the element would wait for one and count as playing.
    if (audio.networkState === HTMLMediaElement.NETWORK_NO_SOURCE) return;
    if (heard !== audio) heard?.pause();
    heard = audio;
    audio.onpause = () => {
      clearInterval(this.countdown);
      this.countRemaining();
      this.isPlaying = false;
    };
    audio.onplay = () => (this.isPlaying = true);
    try {
      await audio.play();
    } catch {
      return this.stop();
    }
    clearInterval(this.countdown);
    if (audio.paused) return;
    this.countRemaining();
    this.countdown = setInterval(() => this.countRemaining(), 250);
  }

  stop(): void {
    this.audio.pause();
  }

  getRemainingSeconds(): number {
    const { duration, currentTime, ended } = this.audio;
    return ended || !Number.isFinite(duration) ? 0 : Math.ceil(duration - currentTime);
  }

  private countRemaining(): void {
    this.remainingSeconds = this.getRemainingSeconds();
  }
}
