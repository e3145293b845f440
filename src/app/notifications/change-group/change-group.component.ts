/*
 * Loads the record of the move named in the notification and shows it in a dialog. Opening the
 * dialog starts the request, which ends with either `data` or `failed` set. The buttons only
 * dismiss the dialog with a NoticeChoice; opening the next page is left to whoever opened the
 * dialog.
 */
import arrowForward from '@icons/arrow-forward.svg';
import { Component, Input, type OnInit, inject } from '@angular/core';
import type { ChangeCircleRecord } from '@common-modules/group/communities/membership';
import { MembershipServer } from '@common-modules/group/communities/membership.server';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { NoticeDialogComponent } from '@shared/dialogs/notice-dialog.component';
import { NoticeChoice } from '../notice-choice';
import type { PushExtras } from '../push-extras';

/** Tells a patient that the doctor moves them to another community, and leads to the page where they answer. */
@Component({
  selector: 'change-group-component',
  imports: [AppSharedModule, NoticeDialogComponent],
  templateUrl: './change-group.component.html',
  styleUrl: './change-group.component.css',
})
export class ChangeGroupComponent implements OnInit {
  private readonly server = inject(MembershipServer);
  private readonly dialog = inject(IonModalToken);

  @Input() params?: PushExtras;

  changeCircleRecordId = '';
  data?: ChangeCircleRecord;
  failed = false;
  readonly arrowForward = arrowForward;

  ngOnInit(): void {
    if (!this.params) console.warn('ChangeGroupComponent: no params');
    this.changeCircleRecordId = this.params?.changeCircleRecordId ?? '';
    this.changeCirclePage();
  }

  /**
   * Can be called again after a failure: a reply that brings a record also clears `failed`.
   */
  changeCirclePage(): void {
    this.server.changeCirclePage(this.changeCircleRecordId).subscribe({
      next: ({ data }) => {
        this.data = data?.info;
        // A reply without `info` counts as a failure too, although the request itself went
        // through.
        this.failed = !this.data;
      },
      error: () => (this.failed = true),
    });
  }

  close(): void {
    void this.dialog.dismiss(NoticeChoice.Close);
  }

  /**
   * ChangeGroupHandler waits for this value and opens the page once it arrives.
   */
  routerInfo(): void {
    void this.dialog.dismiss(NoticeChoice.ShowDetail);
  }
}
