import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { framedAddress } from '@core/navigation/framed-address';
import { AppSharedModule } from '@shared/app-shared.module';

/** A document of the knowledge base, such as a clinical pathway. */
@Component({
  selector: 'iframe-page',
  imports: [AppSharedModule],
  templateUrl: './iframe.page.html',
})
export class IframePage {
  private readonly params = inject(AppNavController).getParams<'pelkin-bot/iframe'>();

  readonly title = this.params?.title;
  readonly contentUrl = framedAddress(this.params?.contentUrl);
  /** Web views on iPhones scroll a frame by themselves, and others only when it asks for it. */
  readonly scrolling = /ipad|iphone/i.test(navigator.userAgent) ? null : 'yes';
}
