import { Component, Input, ViewChild } from '@angular/core';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** A number to call. Opened as a dialog, which closes with true when the number was tapped. */
@Component({
  selector: 'call-phone-component',
  imports: [DialogCardComponent],
  templateUrl: './call-phone.component.html',
  styleUrl: './call-phone.component.css',
})
export class CallPhoneComponent {
  @Input() phone = '';
  @ViewChild(DialogCardComponent) card!: DialogCardComponent;

  phoneTime(): void {
    this.card.close(true);
  }
}
