import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { CommonPhrase } from '../../conversation';

/** The phrases that a doctor uses often. Tells the text of the one that was tapped. */
@Component({ selector: 'common-language-component', template: '' })
export class CommonLanguageComponent {
  @Input() commonLanguageList: (CommonPhrase & { htmlContent?: string })[] = [];
  @Output() readonly closed = new EventEmitter<void>();
  @Output() readonly changed = new EventEmitter<string>();
}
