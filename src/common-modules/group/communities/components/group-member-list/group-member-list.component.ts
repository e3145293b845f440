/*
 * Draws a doctor's picture, name, post and hospital, and reports a tap together with the doctor.
 * Whether the row looks like a button depends on whether a parent has bound `childEvent`.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { CircleDoctor } from '../../community';

/** One doctor of a community: a row for an `ion-list`, to tap where somebody listens. */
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
        </ion-label>
      </ion-item>
    }
  `,
  styles: `
    .work {
      color: var(--text);
    }
  `,
})
export class GroupMemberListComponent {
  /**
   * Without a doctor no row is drawn at all.
   */
  @Input() item?: CircleDoctor;
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'itemSelected'; item: CircleDoctor }>();

  itemSelected(item: CircleDoctor): void {
    // The click handler is bound in either case; without a listener the event simply reaches
    // nobody.
    this.childEvent.emit({ handleName: 'itemSelected', item });
  }
}
