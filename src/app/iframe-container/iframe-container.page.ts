/*
 * Takes the title and address from the navigation parameters once, when the page is created, and
 * offers them to the template as fixed fields.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { framedAddress } from '@core/navigation/framed-address';
import { AppSharedModule } from '@shared/app-shared.module';

declare module '@core/navigation/page-params' {
  interface PageParams {
    'iframe-container': { url?: string; title?: string };
  }
}

/** Shows an outside web page inside the app: `appNavCtrl.push('iframe-container', { url, title })`. */
@Component({
  selector: 'iframe-container-page',
  imports: [AppSharedModule],
  templateUrl: './iframe-container.page.html',
})
export class IframeContainerPage {
  private readonly params = inject(AppNavController).getParams<'iframe-container'>();

  /**
   * An empty title gets the default too, not just a missing one, since || passes over ''.
   */
  readonly title = this.params?.title || '详情';
  readonly url = framedAddress(this.params?.url);
}
