/*
 * Puts a large round button on the inherited audio player. The state, the address of the recording
 * and the handlers used in the template come from the base class; a source that fails to load
 * stops the player, so the button shows the start icon again.
 */
import { Component } from '@angular/core';
import pause from '@icons/pause.svg';
import play from '@icons/play.svg';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AudioPlayerComponent } from '@shared/components/audio-player/audio-player.component';

/** Plays a voice answer before it is sent: the player of the conversation with a round button for its face. */
@Component({
  selector: 'audio-player-button-component',
  imports: [IonIcon],
  template: `
    <button type="button" [attr.aria-label]="isPlaying ? '暂停' : '播放'" (click)="togglePlay()">
      <ion-icon [icon]="isPlaying ? pause : start" aria-hidden="true" />
    </button>
    <audio #audio preload="auto" (loadedmetadata)="onLengthKnown()">
      <source type="audio/mpeg" [src]="audioFileUrl" (error)="stop()" />
    </audio>
  `,
  styles: `
    button {
      display: grid;
      place-items: center;
      width: 64px;
      height: 64px;
      border-radius: 50%;
      background: var(--accent);
      color: #fff;
      font-size: 28px;
    }
  `,
})
export class AudioPlayerButtonComponent extends AudioPlayerComponent {
  /**
   * A template sees the members of its class but not the imports of its module, hence these
   * fields.
   */
  readonly pause = pause;
  readonly start = play;
}
