/*
 * Opens the demo address from the settings in the in-app browser, without waiting for it or using
 * what open returns.
 */
import { Component, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { settings } from '@core/environment/settings';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'demo-browser-page',
  imports: [AppSharedModule],
  templateUrl: './demo-browser.page.html',
})
export class DemoBrowserPage {
  private readonly iab = inject(InAppBrowserService);

  go() {
    void this.iab.open(settings.demo.pageUrl);
  }
}
