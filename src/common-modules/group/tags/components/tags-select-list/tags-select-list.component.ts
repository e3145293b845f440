/*
 * Shows the tags as checkboxes bound straight to `checked` on the nodes it was given, so a tick
 * changes the opener's objects at once. Cancelling closes with `false` but undoes no tick: `pick`
 * in `SettingTagListPage` clears them afterwards.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import type { TagNode } from '../../tag';

/** Picks among the tags below one. A dialog that closes with the list, ticked in place, or with `false`. */
@Component({
  selector: 'tags-select-list-component',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    @if (items) {
      <dialog-card #card header="标签选择" [closable]="false">
        <p class="muted">（可多选）</p>
        <ion-list>
          @for (tag of items; track tag.id) {
            <ion-item>
              <ion-checkbox justify="space-between" [disabled]="!!tag.selected" [(ngModel)]="tag.checked">
                {{ tag.tagName }}
              </ion-checkbox>
            </ion-item>
          }
        </ion-list>
        <ion-button fill="outline" (click)="card.close(false)">取消</ion-button>
        <ion-button (click)="card.close(items)">确定</ion-button>
      </dialog-card>
    }
  `,
  styles: `
    p {
      margin: -12px 0 var(--gap-small);
      text-align: center;
    }
    ion-list {
      max-height: 40vh;
      overflow-y: auto;
    }
  `,
})
export class TagsSelectListComponent {
  /**
   * Nothing is drawn until this is set. Tags already `selected` are disabled, so they cannot be
   * unticked here; they still come back in the list, and the opener has to skip them.
   */
  @Input() items?: TagNode[];
}
