/*
 * Shows groups in one column and the rows of the selected group in the other, and closes the
 * dialog with the row that is tapped. Former choices are read from storage first and form a group
 * of their own; the server's groups are added behind it when they arrive. Until a group is
 * selected, the second column shows the state of loading instead of rows.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { BaseLocalStorage } from '@core/state/local-storage';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { type Observable, tap } from 'rxjs';
import { PickerResult } from '../../inquiry';
import type { PickerGroup, PickerRow } from './picker-groups';
import { PickerToolbarComponent } from './picker-toolbar.component';

/** The content of a dialog in which one row is chosen: from the groups that the server knows, or from former choices. */
@Component({
  selector: 'two-level-picker',
  imports: [AppSharedModule, PickerToolbarComponent, TwoLevelListComponent],
  template: `
    <ion-header><picker-toolbar [heading]="heading" /></ion-header>
    <ion-content>
      <two-level-list [groups]="groups" key="name" [(selected)]="selected">
        @if (selected) {
          <ion-list>
            @for (row of selected.rows; track row.id) {
              <ion-item button [detail]="false" (click)="choose(row)">
                <ion-label>{{ row.name }}{{ row.remark ? '(全部)' : '' }}</ion-label>
              </ion-item>
            }
          </ion-list>
        } @else {
          <load-state [of]="firstLevel" />
        }
      </two-level-list>
    </ion-content>
  `,
  styles: ':host { display: contents; }',
})
export class TwoLevelPickerComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);
  private readonly storage = inject(BaseLocalStorage);

  @Input({ required: true }) heading!: string;
  /** The name under which former choices are stored. */
  @Input({ required: true }) historyName!: string;
  @Input({ required: true }) load!: () => Observable<PickerGroup[]>;

  groups: PickerGroup[] = [];
  /**
   * Undefined until the groups have come or the user taps one; `two-level-list` writes the user's
   * selection back here.
   */
  selected?: PickerGroup;

  /**
   * `tap` runs for a successful reply only, so after a failure `groups` keeps the history and
   * `selected` stays as it was.
   */
  readonly firstLevel = loaded(() => this.load().pipe(tap((groups) => this.show(groups))));

  ngOnInit(): void {
    const rows = this.storage.getItem<PickerRow[]>(this.historyName);
    // Without former choices there is no such group, rather than an empty one. It must be set
    // before loading starts, because `show` puts the loaded groups after whatever is there.
    if (rows?.length) this.groups = [{ id: -1, name: '历史记录', rows }];
    void this.firstLevel.refresh();
  }

  choose(item: PickerRow): void {
    void this.dialog.dismiss({ confirm: PickerResult.Confirm, item });
  }

  private show(loadedGroups: PickerGroup[]): void {
    // A new array instead of a push, so that the list's `groups` input changes and is seen as
    // changed.
    this.groups = [...this.groups, ...loadedGroups];
    // Keeps a group that the user tapped while loading. Otherwise the first is taken: the history
    // if there is one, else the first from the server. With no groups at all it stays undefined.
    this.selected ??= this.groups[0];
  }
}
