import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * Whose data a form begins with, where several people are registered on one phone, and the way to an empty one:
 *
 *     <last-registered [name]="unfinished?.name" (next)="registerNext()" />
 */
@Component({
  selector: 'last-registered',
  imports: [AppSharedModule],
  template: `
    @if (name) {
      <ion-list class="card">
        <ion-item>
          <ion-label>上次登记：{{ name }}</ion-label>
          <ion-button slot="end" fill="clear" (click)="next.emit()">登记下一位</ion-button>
        </ion-item>
      </ion-list>
    }
  `,
})
export class LastRegisteredComponent {
  @Input({ required: true }) name?: string;
  @Output() readonly next = new EventEmitter<void>();
}
