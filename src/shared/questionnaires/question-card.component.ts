import { Component, ElementRef, Injector, Input, afterNextRender, inject } from '@angular/core';

/**
 * A question over whatever it is answered with. One that still has to be answered says so, once the user has tried to send:
 *
 *     <question-card heading="1. 您现在吸烟吗？" [isMissing]="isTried && !isAnswered(question)">
 *       <ion-radio-group class="answers"> … </ion-radio-group>
 *     </question-card>
 */
@Component({
  selector: 'question-card',
  template: `
    <h2 class="section-title">
      {{ heading }}
      @if (mark) {
        <span class="badge">{{ mark }}</span>
      }
    </h2>
    <ng-content />
    @if (isMissing) {
      <p>还没有回答</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    :host(.missing) {
      box-shadow: inset 0 0 0 1px var(--alert);
    }
    p {
      margin: 12px 0 0;
      color: var(--alert);
    }
  `,
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'heading', '[class.missing]': 'isMissing' },
})
export class QuestionCardComponent {
  @Input({ required: true }) heading!: string;
  /** What kind of answer it wants, in a word. */
  @Input() mark = '';
  @Input() isMissing = false;
}

/** Gives a function that brings the first question to the screen that still has to be answered. */
export function leadToMissing(): () => void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const injector = inject(Injector);
  const lead = () =>
    page.querySelector('question-card.missing')?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  // The mark comes with the next change of the screen.
  return () => void afterNextRender({ read: lead }, { injector });
}
