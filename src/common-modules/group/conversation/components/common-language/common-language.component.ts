import { Component, EventEmitter, Input, Output } from '@angular/core';
import { spacedToMarkup } from '@shared/text/markup';
import type { CommonPhrase } from '../../conversation';

/** A phrase with its text as the list shows it. */
export type ShownPhrase = CommonPhrase & { htmlContent: string };

/** Shows the line breaks and blanks of phrases as they were typed. */
export const shownPhrases = (phrases: readonly CommonPhrase[] | null | undefined): ShownPhrase[] =>
  (phrases ?? []).map((phrase) => ({ ...phrase, htmlContent: spacedToMarkup(phrase.content) }));

/**
 * The phrases that a doctor uses often, over the field in which one is to stand. Tells the text of the one that was
 * tapped:
 *
 *     @if (phrases) {
 *       <common-language-component [commonLanguageList]="phrases" (changed)="append($event)" (closed)="phrases = undefined" />
 *     }
 *
 * It covers the page and stands on the upper edge of its nearest positioned ancestor.
 */
@Component({
  selector: 'common-language-component',
  template: `
    <div class="mask" (click)="closed.emit()"></div>
    <section>
      <h2>常用语 <button type="button" (click)="closed.emit()">关闭</button></h2>
      <div class="phrases">
        @for (phrase of commonLanguageList; track $index) {
          <button type="button" [innerHTML]="phrase.htmlContent" (click)="changed.emit(phrase.content)"></button>
        } @empty {
          <p class="muted">您暂时还没有常用短语哟，可前往 [ 我的-常用语 ] 添加</p>
        }
      </div>
    </section>
  `,
  styleUrl: './common-language.component.css',
})
export class CommonLanguageComponent {
  @Input() commonLanguageList: ShownPhrase[] = [];
  @Output() readonly closed = new EventEmitter<void>();
  @Output() readonly changed = new EventEmitter<string>();
}
