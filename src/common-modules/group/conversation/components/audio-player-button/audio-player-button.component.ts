import { Component, Input } from '@angular/core';

/** Plays a voice answer. */
@Component({ selector: 'audio-player-button-component', template: '' })
export class AudioPlayerButtonComponent {
  @Input() audioFileUrl?: string;
}
