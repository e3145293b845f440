/*
 * Shows a picture as a button that pushes the membership page of the mall. It has no inputs and no
 * state, and doesn't wait for the navigation. The picture's `alt` text is the only name the button
 * has for screen readers.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';

/** Leads to the memberships, which the mall sells. */
@Component({
  selector: 'vip-banner',
  template: `
    <button type="button" (click)="open()">
      <img src="assets/imgs/vtq/vip-banner.png" alt="VIP会员：全家健康，全年守护" />
    </button>
  `,
  styles: `
    button {
      display: block;
      width: calc(100% - 2 * var(--gap));
      margin: 12px var(--gap);
    }
    img {
      display: block;
      width: 100%;
      border-radius: var(--radius);
    }
  `,
})
export class VipBannerComponent {
  private readonly appNavCtrl = inject(AppNavController);

  open(): void {
    void this.appNavCtrl.push('mall/vip-member/health-house-vip');
  }
}
