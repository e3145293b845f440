import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * A card that shows its title alone until it is unfolded:
 *
 *     <fold-card title="治疗历程" (more)="showBig()"><course-of-treatment-component … /></fold-card>
 */
@Component({
  selector: 'fold-card',
  imports: [IonIcon],
  template: `
    <section class="card">
      <h2>
        <button type="button" [attr.aria-expanded]="open" (click)="open = !open">
          <span class="badge {{ hue }}">{{ title }}</span>
          <ion-icon [name]="open ? 'chevron-up' : 'chevron-down'" aria-hidden="true" />
        </button>
      </h2>
      @if (open) {
        <ng-content />
        @if (more.observed) {
          <button type="button" class="more" (click)="more.emit()">查看更多</button>
        }
      }
    </section>
  `,
  styleUrl: './fold-card.component.css',
})
export class FoldCardComponent {
  @Input({ required: true }) title!: string;
  /** One of the global hue classes. */
  @Input() hue = '';
  @Input() open = false;
  /** The user wants all of it. Without a listener nothing offers that. */
  @Output() readonly more = new EventEmitter<void>();
}
