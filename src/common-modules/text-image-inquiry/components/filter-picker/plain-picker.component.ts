/*
 * Loads rows through the function it is given, lists them by name and closes the dialog with the
 * one that is tapped. Loading starts once, when the component is initialised, and `load-state`
 * below the list is bound to the same `rows`. Cancelling and clearing are left to the toolbar,
 * which closes the same dialog.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import type { Observable } from 'rxjs';
import { type FilterItem, PickerResult } from '../../inquiry';
import { PickerToolbarComponent } from './picker-toolbar.component';

/** The content of a dialog in which one row of a list is chosen. */
@Component({
  selector: 'plain-picker',
  imports: [AppSharedModule, PickerToolbarComponent],
  template: `
    <ion-header><picker-toolbar [heading]="heading" /></ion-header>
    <ion-content>
      <ion-list>
        @for (row of rows.value; track row.id) {
          <ion-item button [detail]="false" (click)="choose(row)">
            <ion-label>{{ row.name }}</ion-label>
          </ion-item>
        }
      </ion-list>
      <load-state [of]="rows" />
    </ion-content>
  `,
  styles: ':host { display: contents; }',
})
export class PlainPickerComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);

  @Input({ required: true }) heading!: string;
  @Input({ required: true }) load!: () => Observable<FilterItem[]>;

  /**
   * `load` is wrapped because inputs are not yet set when fields are initialised; it is looked up
   * only when loading starts.
   */
  readonly rows = loaded(() => this.load());

  ngOnInit(): void {
    // Inputs are set by now, so `load` can be called.
    void this.rows.refresh();
  }

  choose(item: FilterItem): void {
    void this.dialog.dismiss({ confirm: PickerResult.Confirm, item });
  }
}
