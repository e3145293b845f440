/*
 * Receives the communities from its parent and passes a chosen one back up, leaving navigation to
 * the parent.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ExpertCircle } from '../../community';

/** Communities as patients see them. Shows nothing where there are none. */
@Component({
  selector: 'joined-group-list-component',
  imports: [AppSharedModule],
  templateUrl: './joined-group-list.component.html',
  styleUrls: ['./joined-group-list.component.css', '../corner-badge.css'],
})
export class JoinedGroupListComponent {
  @Input() items?: ExpertCircle[] | null;
  /**
   * The fixed `handleName` lets a parent that handles several lists in one method tell where the
   * tap came from.
   */
  @Output() readonly childEvent = new EventEmitter<{ handleName: 'joined_itemSelected'; item: ExpertCircle }>();

  itemSelected(item: ExpertCircle): void {
    this.childEvent.emit({ handleName: 'joined_itemSelected', item });
  }
}
