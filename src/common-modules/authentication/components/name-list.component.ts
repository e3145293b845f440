/*
 * Shows the entries of a `Loaded` list that the parent owns, and emits the one that is tapped. The
 * parent only creates the list; loading starts here. While there are no entries, `load-state`
 * takes the place of the list.
 */
import { Component, EventEmitter, Input, type OnInit, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Loaded } from '@shared/loading/loaded';

/** The entries of one of the platform's dictionaries by their names, to choose one. */
@Component({
  selector: 'name-list',
  imports: [AppSharedModule],
  template: `
    @if (of.value?.length) {
      <ion-list class="card" lines="inset">
        @for (entry of of.value; track entry.id) {
          <ion-item button [detail]="false" (click)="chosen.emit(entry)">{{ entry.name }}</ion-item>
        }
      </ion-list>
    } @else {
      <load-state [of]="of" empty="没有数据哦" />
    }
  `,
})
export class NameListComponent<Entry extends { id: Id; name: string }> implements OnInit {
  @Input({ required: true }) of!: Loaded<Entry[]>;
  @Output() readonly chosen = new EventEmitter<Entry>();

  ngOnInit(): void {
    // Inputs are not yet set in the constructor, so the first load waits for this hook.
    void this.of.refresh();
  }
}
