import { Component, Input } from '@angular/core';

/** A suggested reply to be changed and sent. A dialog that closes with `{ content }`, or with nothing. */
@Component({ selector: 'auto-answer-component', template: '' })
export class AutoAnswerComponent {
  @Input() content = '';
}
