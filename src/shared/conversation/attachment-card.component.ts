import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * Something that an entry of a conversation carries and that opens with a tap, such as a questionnaire:
 *
 *     <button attachment-card [icon]="reader" [title]="article.title" action="点击查看详情" (click)="open(article)"></button>
 */
@Component({
  selector: 'button[attachment-card]',
  imports: [IonIcon],
  template: `
    <ion-icon [icon]="icon" aria-hidden="true" />
    <span>
      {{ title }}
      @if (action) {
        <small [class.done]="done">{{ action }}</small>
      }
    </span>
  `,
  styles: `
    :host {
      display: flex;
      gap: 12px;
      align-items: center;
      width: 100%;
      min-height: 44px;
      text-align: start;
    }
    ion-icon {
      flex: none;
      font-size: 28px;
      color: var(--accent);
    }
    small {
      display: block;
      margin-top: 2px;
      color: var(--text-muted);
      font-size: var(--text-small);
    }
    small.done {
      color: var(--accent);
    }
  `,
})
export class AttachmentCardComponent {
  @Input({ required: true }) icon!: string;
  @Input() title = '';
  /** What a tap does; without it, the card only tells. */
  @Input() action?: string;
  /** There is something to see. */
  @Input() done = false;
}
