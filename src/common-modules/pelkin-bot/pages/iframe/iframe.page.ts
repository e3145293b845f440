import { Component, SecurityContext, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** A document of the knowledge base, such as a clinical pathway. */
@Component({
  selector: 'iframe-page',
  imports: [AppSharedModule],
  templateUrl: './iframe.page.html',
})
export class IframePage {
  private readonly sanitizer = inject(DomSanitizer);
  private readonly params = inject(AppNavController).getParams<{ title?: string; contentUrl?: string }>();

  readonly title = this.params?.title;
  readonly contentUrl = this.trusted(this.params?.contentUrl);
  /** Web views on iPhones scroll a frame by themselves, and others only when it asks for it. */
  readonly scrolling = /ipad|iphone/i.test(navigator.userAgent) ? null : 'yes';

  /** Any web address may be framed, but nothing that would run as a part of the app. */
  private trusted(url = 'about:blank') {
    return this.sanitizer.bypassSecurityTrustResourceUrl(this.sanitizer.sanitize(SecurityContext.URL, url)!);
  }
}
