/*
 * Loads up to ten records of one questionnaire when the dialog opens, and leaves their display to
 * the template. The opener has to pass `templateId`, which goes into the request.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import picture from '@icons/clipboard-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/** The user's latest records of an investigation questionnaire. Closes with the id of the one whose answers are wanted. */
@Component({
  selector: 'modal-history-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './modal-history.component.html',
  styleUrl: './modal-history.component.css',
})
export class ModalHistoryComponent implements OnInit {
  private readonly server = inject(QuarnelVtqServerApis);

  readonly picture = picture;

  @Input() templateId!: Id;

  /**
   * The request sits in a function because `templateId` isn't set yet while fields are
   * initialised; it is read when `refresh` runs, from `ngOnInit` on. An empty reply becomes null,
   * so that a list that is there has at least one record.
   */
  readonly list = loaded(() =>
    this.server.getRecordList(this.templateId, 0, 10).pipe(map((records) => (records.length ? records : null))),
  );

  ngOnInit(): void {
    void this.list.refresh();
  }
}
