import { Component, Input } from '@angular/core';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

const pngPrefix = 'data:image/png;base64,';

/** The code that a patient shows at the hospital. A dialog. */
@Component({
  selector: 'health-card-qrcode-component',
  imports: [DialogCardComponent],
  template: `
    <dialog-card>
      <img [src]="picture" alt="健康卡二维码" />
      <p>{{ qrCode }}</p>
      <p class="muted">使用时 出示二维码</p>
    </dialog-card>
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
    img {
      display: block;
      width: min(100%, 240px);
      margin: 28px auto 0;
    }
    p {
      margin: 12px 0 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class HealthCardQrcodeComponent {
  /** A PNG picture in base64, with or without the beginning of a picture's address. */
  @Input() qrCodeImg = '';
  /** The card's number. */
  @Input() qrCode = '';

  get picture(): string {
    return this.qrCodeImg.startsWith(pngPrefix) ? this.qrCodeImg : pngPrefix + this.qrCodeImg;
  }
}
