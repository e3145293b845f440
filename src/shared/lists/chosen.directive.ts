import { Directive, Input } from '@angular/core';

/**
 * A tag to choose, or to choose no longer:
 *
 *     <div class="tags">
 *       @for (topic of topics; track topic.id) {
 *         <button [chosen]="topic.id === topicId" (click)="topicId = topic.id">{{ topic.name }}</button>
 *       }
 *     </div>
 */
@Directive({
  selector: 'button[chosen]',
  host: { type: 'button', class: 'tag', '[attr.aria-pressed]': '!!chosen' },
})
export class ChosenDirective {
  @Input({ required: true }) chosen?: boolean;
}
