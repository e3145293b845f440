/*
 * Lays a single download button over a backdrop picture, fixed to the bottom edge and kept clear
 * of the device's safe area.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Leads the invited visitor to the app. */
@Component({
  selector: 'wechat-share-download-app-component',
  imports: [AppSharedModule],
  template: `
    <img class="backdrop" src="assets/imgs/invite/backdrop.svg" alt="" />
    <ion-button class="main-button" color="warning" [href]="downloadURL">立即下载VandrelAPP</ion-button>
  `,
  styleUrl: '../../invite-app.css',
  styles: `
    ion-button {
      position: absolute;
      inset: auto var(--gap) calc(var(--gap-large) + var(--ion-safe-area-bottom, 0px));
      margin: 0;
    }
  `,
})
export class WechatShareDownloadAppComponent {
  /**
   * Goes straight into the button's href; the component neither fetches nor changes it.
   */
  @Input() downloadURL = '';
}
