/*
 * Draws one doctor as a list row and hands the same object back when the row is tapped. The row
 * looks like a button while `childEvent` has a subscriber, and nothing is drawn without an `item`.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * The least that a row needs; callers may pass richer objects, and the type parameter carries
 * their type through to the event.
 */
interface DoctorAtWork {
  name: string;
  faceUrl?: string;
  department?: string;
  position?: string;
  hospital?: string;
}

/**
 * A doctor: a row for an `ion-list`, to tap where somebody listens. What stands between the tags goes below the hospital:
 *
 *     <ion-list class="card">
 *       <group-member-list-component [item]="doctor" (childEvent)="open($event.item)" />
 */
@Component({
  selector: 'group-member-list-component',
  imports: [AppSharedModule],
  template: `
    @if (item) {
      <ion-item [button]="childEvent.observed" (click)="itemSelected(item)">
        <ion-avatar slot="start"><img [src]="item.faceUrl" fallback="assets/imgs/doctorFace.png" alt="" /></ion-avatar>
        <ion-label>
          <h3>{{ item.name }}</h3>
          <p class="work">{{ item.department }} {{ item.position }}</p>
          <p>{{ item.hospital }}</p>
          <ng-content />
        </ion-label>
      </ion-item>
    }
  `,
  styles: `
    ion-avatar {
      align-self: flex-start;
    }
    .work {
      color: var(--text);
    }
  `,
})
export class GroupMemberListComponent<T extends DoctorAtWork> {
  @Input() item?: T;
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'itemSelected'; item: T }>();

  itemSelected(item: T): void {
    this.childEvent.emit({ handleName: 'itemSelected', item });
  }
}
