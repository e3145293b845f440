import {
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  Input,
  afterNextRender,
  booleanAttribute,
  inject,
} from '@angular/core';
import { coverLatestTap } from '@core/overlays/second-tap';

/**
 * A question over whatever it is answered with. One that still has to be answered says so, once the user has tried to send:
 *
 *     <question-card heading="1. 您现在吸烟吗？" [isMissing]="isTried && !isAnswered(question)">
 *       <ion-radio-group class="answers"> … </ion-radio-group>
 *       <question-card isBelow heading="1.1 每天大约几支？"> … </question-card>
 *     </question-card>
 */
@Component({
  selector: 'question-card',
  template: `
    @if (isBelow) {
      <h3 [class.required]="isRequired">
        {{ heading }}
        @if (mark) {
          <span class="badge">{{ mark }}</span>
        }
      </h3>
    } @else {
      <h2 class="section-title" [class.required]="isRequired">
        {{ heading }}
        @if (mark) {
          <span class="badge">{{ mark }}</span>
        }
      </h2>
    }
    <ng-content />
    @if (isMissing) {
      <p>还没有回答</p>
    }
  `,
  styleUrl: './question-card.component.css',
  host: {
    role: 'group',
    '[attr.aria-label]': 'heading',
    '[class.card]': '!isBelow',
    '[class.missing]': 'isMissing',
  },
})
export class QuestionCardComponent {
  @Input({ required: true }) heading!: string;
  /** What kind of answer it wants, in a word. */
  @Input() mark = '';
  /** It belongs to the question around it. */
  @Input({ transform: booleanAttribute }) isBelow = false;
  @Input() isRequired = false;
  @Input() isMissing = false;
}

/** Gives a function that brings the first question to the screen that still has to be answered. */
export function leadToMissing(): () => void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const injector = inject(Injector);
  const missing = 'question-card.missing';
  const lead = () =>
    page.querySelector(`${missing}:not(:has(${missing}))`)?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  const destroyRef = inject(DestroyRef);
  // The mark comes with the next change of the screen, unless the user has left it.
  return () => {
    if (destroyRef.destroyed) return;
    // A second tap would answer what has come under the finger.
    coverLatestTap();
    afterNextRender({ read: lead }, { injector });
  };
}
