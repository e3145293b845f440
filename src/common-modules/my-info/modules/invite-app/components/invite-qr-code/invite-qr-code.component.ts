import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';

/** The QR code that others scan from the user's screen. */
@Component({
  selector: 'invite-qr-code-component',
  imports: [AppSharedModule],
  templateUrl: './invite-qr-code.component.html',
  styleUrls: ['../../invite-app.css', './invite-qr-code.component.css'],
})
export class InviteQrCodeComponent {
  private readonly dialog = inject(IonModalToken);

  /** The address of the picture. */
  @Input() QRCode = '';

  close(): void {
    void this.dialog.dismiss();
  }
}
