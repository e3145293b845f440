import { Component, Input } from '@angular/core';

/** The QR code of the platform’s official account, as a dialog. */
@Component({ selector: 'account-qrcode-component', template: '' })
export class AccountQrcodeComponent {
  @Input() qrCode = '';
}
