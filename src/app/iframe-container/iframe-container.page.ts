import { Component, SecurityContext, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

export interface FramedPage {
  url: string;
  title?: string;
}

/** Shows an outside web page inside the app: `appNavCtrl.push('iframe-container', { url, title })`. */
@Component({
  selector: 'iframe-container-page',
  imports: [AppSharedModule],
  templateUrl: './iframe-container.page.html',
})
export class IframeContainerPage {
  private readonly sanitizer = inject(DomSanitizer);
  private readonly params = inject(AppNavController).getParams<Partial<FramedPage>>();

  readonly title = this.params?.title || '详情';
  readonly url = this.trusted(this.params?.url);

  /** Any web address may be framed, but nothing that would run as a part of the app. */
  private trusted(url = 'about:blank') {
    return this.sanitizer.bypassSecurityTrustResourceUrl(this.sanitizer.sanitize(SecurityContext.URL, url)!);
  }
}
