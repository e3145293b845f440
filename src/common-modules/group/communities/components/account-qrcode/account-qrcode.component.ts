import { Component, Input } from '@angular/core';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** The QR code of the platform’s official account, as a dialog. Nothing opens it yet. */
@Component({
  selector: 'account-qrcode-component',
  imports: [DialogCardComponent],
  template: `
    <dialog-card header="长按下面二维码关注公众号">
      @if (qrCode) {
        <img [src]="qrCode" alt="公众号二维码" />
      }
    </dialog-card>
  `,
  styles: `
    img {
      display: block;
      width: min(100%, 240px);
      margin: 0 auto;
    }
  `,
})
export class AccountQrcodeComponent {
  @Input() qrCode = '';
}
