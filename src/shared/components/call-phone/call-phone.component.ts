import { Component, Input, inject } from '@angular/core';
import { ModalController } from '@core/overlays/modal-controller';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** A number to call. Opened as a `dialogCard`, which closes with true when the number was tapped. */
@Component({
  selector: 'call-phone-component',
  imports: [DialogCardComponent],
  templateUrl: './call-phone.component.html',
  styleUrl: './call-phone.component.css',
})
export class CallPhoneComponent {
  private readonly modalController = inject(ModalController);

  @Input() phone = '';

  phoneTime(): void {
    void this.modalController.dismiss(true);
  }
}
