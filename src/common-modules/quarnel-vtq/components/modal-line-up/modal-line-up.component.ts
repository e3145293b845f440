import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** How the dialog was answered. */
export interface VtqLineUp {
  state: VtqLineUpState;
}

export enum VtqLineUpState {
  Canceled = 0,
  Confirmed = 1,
  /** Whoever is no member can only take note. */
  Acknowledged = 2,
}

/** The question before somebody joins queue A, which is for members of the client firm. Closes with `VtqLineUp`. */
@Component({
  selector: 'modal-line-up-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './modal-line-up.component.html',
  styleUrl: '../queue-dialog.css',
})
export class ModalLineUpComponent {
  readonly answers = VtqLineUpState;

  @Input() isQuarnelVip?: boolean | null;
  /** How many are queuing. */
  @Input() lineUpNum?: number | null;
}
