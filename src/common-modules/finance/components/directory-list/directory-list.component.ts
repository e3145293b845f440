import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PagedList } from '@shared/lists/paged-list';
import type { Loading } from '@shared/loading/load-state.component';
import type { BranchDirectoryItem } from '../../finance';

/** The names of one level of the branch directory: provinces, cities or branches. */
@Component({
  selector: 'directory-list',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card">
      @for (item of list.rows; track item.id) {
        <ion-item button (click)="choose.emit(item)">
          <ion-label>{{ item.name }}</ion-label>
        </ion-item>
      }
    </ion-list>
    <more-rows [list]="list" [empty]="empty" />
  `,
})
export class DirectoryListComponent {
  @Input({ required: true }) list!: Loading & Pick<PagedList<BranchDirectoryItem>, 'rows' | 'more'>;
  /** Shown in place of names when there are none. */
  @Input() empty = '';
  @Output() readonly choose = new EventEmitter<BranchDirectoryItem>();
}
